import type {Socket} from 'socket.io-client';
import {loadWhileWanted} from '@/lib/loadWhileWanted';
import {routeOfDocument} from './documentPaths';
import type {NetworkDetector} from './network';
import type {InternalOperations} from './request';
import {type FirestoreChangeEvent, PUSH_EVENTS, SERVICE_NAMES, type WelcomeMessage} from './wire';

export enum WebsocketConnectionState {
  DISCONNECTED = 'disconnected',
  CONNECTING = 'connecting',
  CONNECTED = 'connected',
  ERROR = 'error',
}

export type WebsocketEventHandlers = {
  onConnection?: (welcome: WelcomeMessage) => void;
  onReconnect?: () => void;
  onError?: (error: Error) => void;
  onDisconnect?: () => void;
};

type WebsocketListener = WebsocketEventHandlers & {
  id: string;
  callback: (event: FirestoreChangeEvent) => void;
};

export type WebsocketRoutes = {
  any?: (event: FirestoreChangeEvent) => void;
  userDocument?: (event: FirestoreChangeEvent) => void;
  languageProgressAny?: (targetLanguage: string, event: FirestoreChangeEvent) => void;
  favoriteWordsAny?: (native: string, target: string, event: FirestoreChangeEvent) => void;
};

type Options = {networkDetector?: NetworkDetector; reconnectionAttempts?: number};
type Settle = {resolve: () => void; reject: (error: Error) => void};

const CONNECT_TIMEOUT_MS = 10_000;
const FIRST_KICK_AFTER_CLOSE_MS = 1000;
const KICK_BASE_MS = 5000;
const LONGEST_KICK_MS = 60_000;

/**
 * The push channel: tells the app which of the learner's documents another device changed. On top of
 * the socket's own reconnection it asks the socket to connect again ("kicks") where that one stops:
 * after a close by the server, a missing token, or when all its attempts are used up.
 */
export class WebsocketService {
  private socket: Socket | null = null;
  private connectionPromise: Promise<void> | null = null;
  private shouldReconnect = true;
  private unsubscribeManager: (() => void) | null = null;
  private kickTimeout: ReturnType<typeof setTimeout> | null = null;
  private unsubscribeNetworkRecovery: (() => void) | null = null;
  /** Only the server's welcome resets it: a bare connection may be closed again at once. */
  private kicksSinceWelcome = 0;
  private authGeneration = 0;
  private connectionState = WebsocketConnectionState.DISCONNECTED;
  private readonly listeners = new Map<string, WebsocketListener>();

  constructor(
    private readonly internalOps: Pick<InternalOperations, 'getServiceUrl' | 'getAuthToken'>,
    private readonly options: Options = {},
  ) {}

  async connect(): Promise<void> {
    if (this.connectionState === WebsocketConnectionState.CONNECTED) return;
    if (this.connectionPromise) return this.connectionPromise;
    this.shouldReconnect = true;
    this.connectionPromise = this._connect();
    try {
      await this.connectionPromise;
    } finally {
      this.connectionPromise = null;
    }
  }

  /** Final: no listener hears this close, and nothing connects again. */
  disconnect() {
    this.shouldReconnect = false;
    // A token that is still on its way has no handshake left to serve.
    this.authGeneration += 1;
    this.clearKickTimeout();
    this.disarmNetworkRecovery();
    this.removeAllListeners();
    this.unsubscribeFromManager();
    this.socket?.disconnect();
    this.socket = null;
    this.connectionState = WebsocketConnectionState.DISCONNECTED;
  }

  addListener(
    callback: WebsocketListener['callback'],
    handlers: WebsocketEventHandlers = {},
  ): string {
    const id = this.generateListenerId();
    this.listeners.set(id, {...handlers, id, callback});
    return id;
  }

  /** Calls the route of the changed document. What a route throws reaches only `onError` here. */
  addRoutedListener(routes: WebsocketRoutes, handlers: WebsocketEventHandlers = {}): string {
    return this.addListener(event => {
      try {
        routes.any?.(event);
        const route = routeOfDocument(event.payload.event.document);
        if (route?.kind === 'user') routes.userDocument?.(event);
        if (route?.kind === 'languageProgress') {
          routes.languageProgressAny?.(route.targetLanguage, event);
        }
        if (route?.kind === 'favoriteWords') {
          routes.favoriteWordsAny?.(route.native, route.target, event);
        }
      } catch (error) {
        handlers.onError?.(error as Error);
      }
    }, handlers);
  }

  removeListener(id: string) {
    this.listeners.delete(id);
  }

  removeAllListeners() {
    this.listeners.clear();
  }

  getActiveListenersCount(): number {
    return this.listeners.size;
  }

  getSocket(): Socket | null {
    return this.socket;
  }

  getConnectionState(): WebsocketConnectionState {
    return this.connectionState;
  }

  isConnected(): boolean {
    return (
      this.connectionState === WebsocketConnectionState.CONNECTED && this.socket?.connected === true
    );
  }

  private async _connect(): Promise<void> {
    this.connectionState = WebsocketConnectionState.CONNECTING;
    const url = this.getWebSocketUrl();
    this.socket?.disconnect();
    // Only learners need it, so the first page comes without.
    const client = await loadWhileWanted(
      () => import('socket.io-client'),
      () => this.shouldReconnect,
    );
    if (!client) throw new Error('Disconnected before the connection began');
    let timeout: ReturnType<typeof setTimeout> | undefined;
    await new Promise<void>((resolve, reject) => {
      const settle = {resolve, reject};
      const socket: Socket | undefined = client.io(url, {
        transports: ['websocket'],
        autoConnect: false,
        // Every client has a connection of its own, also after a new sign-in on the same page.
        forceNew: true,
        auth: handOver => this.authenticate(socket, handOver, settle),
        timeout: CONNECT_TIMEOUT_MS,
        reconnection: true,
        reconnectionAttempts: this.options.reconnectionAttempts ?? 10,
        reconnectionDelay: 1000,
        reconnectionDelayMax: 5000,
        randomizationFactor: 0.5,
      });
      if (!socket) {
        reject(new Error('Socket.IO instance not created'));
        return;
      }
      this.socket = socket;
      this.subscribeToSocket(socket, settle);
      this.subscribeToManager(socket);
      socket.connect();
      timeout = setTimeout(() => {
        if (this.connectionState !== WebsocketConnectionState.CONNECTED) {
          reject(new Error('Socket.IO connection timeout'));
        }
      }, CONNECT_TIMEOUT_MS);
    }).finally(() => clearTimeout(timeout));
  }

  /** Runs before every handshake. Only the newest one's answer counts. */
  private async authenticate(
    socket: Socket | undefined,
    handOver: (payload: {token: string}) => void,
    {reject}: Settle,
  ) {
    const generation = ++this.authGeneration;
    try {
      const token = await this.getAuthTokenForConnection();
      if (generation === this.authGeneration) handOver({token});
    } catch (error) {
      if (generation !== this.authGeneration) return;
      this.fail(error as Error);
      reject(error as Error);
      socket?.disconnect();
      if (this.shouldReconnect) this.scheduleKick(this.nextKickDelay(KICK_BASE_MS));
    }
  }

  private subscribeToSocket(socket: Socket, {resolve, reject}: Settle) {
    socket.on('connect', () => {
      this.connectionState = WebsocketConnectionState.CONNECTED;
      resolve();
    });
    socket.on(PUSH_EVENTS.WELCOME, (welcome: WelcomeMessage) => {
      this.kicksSinceWelcome = 0;
      console.log('Push channel:', welcome?.message);
      this.notifyConnectionListeners(welcome);
    });
    socket.on(PUSH_EVENTS.CHANGE, (message: {data: string}) => this.handleFirestoreChange(message));
    socket.on('disconnect', reason => {
      this.connectionState = WebsocketConnectionState.DISCONNECTED;
      this.notifyDisconnectionListeners();
      // After a close by the server the socket does not come back by itself.
      const needsKick = reason === 'io server disconnect' && !this.kickTimeout;
      if (this.shouldReconnect && needsKick) this.scheduleKick(this.nextKickDelayAfterClose());
    });
    socket.on('connect_error', error => {
      this.fail(error);
      reject(error);
      if (this.shouldReconnect && !socket.active) {
        this.scheduleKick(this.nextKickDelay(KICK_BASE_MS));
      }
    });
  }

  private subscribeToManager(socket: Socket) {
    this.unsubscribeFromManager();
    const manager = socket.io;
    const onReconnect = (attempts: number) => {
      console.log(`Push channel back after ${attempts} attempts`);
      this.notifyReconnectListeners();
    };
    const onAttempt = (attempt: number) => console.log(`Push channel: attempt ${attempt}`);
    const onAttemptError = (error: Error) => console.log('Push channel:', error.message);
    const onGivenUp = () => {
      this.fail(new Error('Socket.IO reconnection failed'));
      // The service alone may be down, and then the network has nothing to report.
      this.scheduleKick(this.nextKickDelay(KICK_BASE_MS));
    };
    manager.on('reconnect', onReconnect);
    manager.on('reconnect_attempt', onAttempt);
    manager.on('reconnect_error', onAttemptError);
    manager.on('reconnect_failed', onGivenUp);
    this.unsubscribeManager = () => {
      manager.off('reconnect', onReconnect);
      manager.off('reconnect_attempt', onAttempt);
      manager.off('reconnect_error', onAttemptError);
      manager.off('reconnect_failed', onGivenUp);
    };
  }

  private unsubscribeFromManager() {
    this.unsubscribeManager?.();
    this.unsubscribeManager = null;
  }

  private getWebSocketUrl(): string {
    try {
      return this.internalOps.getServiceUrl(SERVICE_NAMES.WEBSOCKET);
    } catch (error) {
      this.connectionState = WebsocketConnectionState.ERROR;
      throw error;
    }
  }

  private async getAuthTokenForConnection(): Promise<string> {
    try {
      return await this.internalOps.getAuthToken();
    } catch (error) {
      throw new Error('Unable to get authentication token for WebSocket connection', {
        cause: error,
      });
    }
  }

  private handleFirestoreChange(message: {data: string}) {
    try {
      const event: FirestoreChangeEvent = JSON.parse(message.data);
      this.forEachListener(listener => listener.callback(event));
    } catch (error) {
      console.warn('Failed to handle a change event:', error);
      this.notifyErrorListeners(new Error('Failed to parse Firestore change event'));
    }
  }

  private fail(error: Error) {
    this.connectionState = WebsocketConnectionState.ERROR;
    this.notifyErrorListeners(error);
  }

  private notifyConnectionListeners(welcome: WelcomeMessage) {
    this.forEachListener(listener => listener.onConnection?.(welcome));
  }

  private notifyReconnectListeners() {
    this.forEachListener(listener => listener.onReconnect?.());
  }

  private notifyDisconnectionListeners() {
    this.forEachListener(listener => listener.onDisconnect?.());
  }

  private notifyErrorListeners(error: Error) {
    this.forEachListener(listener => listener.onError?.(error));
  }

  /** Over a copy: a listener may add or remove others. */
  private forEachListener(notify: (listener: WebsocketListener) => void) {
    for (const listener of [...this.listeners.values()]) notify(listener);
  }

  private generateListenerId(): string {
    return `listener_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`;
  }

  private kickConnect() {
    if (!this.shouldReconnect || !this.socket || this.socket.connected) return;
    if (this.options.networkDetector?.isOnline() === false) {
      this.armNetworkRecovery();
      return;
    }
    this.connectionState = WebsocketConnectionState.CONNECTING;
    this.socket.connect();
  }

  private scheduleKick(delay: number) {
    this.clearKickTimeout();
    this.kickTimeout = setTimeout(() => {
      this.kickTimeout = null;
      this.kickConnect();
    }, delay);
  }

  private clearKickTimeout() {
    if (this.kickTimeout) clearTimeout(this.kickTimeout);
    this.kickTimeout = null;
  }

  private nextKickDelay(base: number): number {
    return Math.min(base * 2 ** this.kicksSinceWelcome++, LONGEST_KICK_MS);
  }

  /** A first close is often a restart of the server, so the first kick comes sooner. */
  private nextKickDelayAfterClose(): number {
    if (this.kicksSinceWelcome > 0) return this.nextKickDelay(KICK_BASE_MS / 2);
    this.kicksSinceWelcome = 1;
    return FIRST_KICK_AFTER_CLOSE_MS;
  }

  /** Waits for the device to come back online. */
  private armNetworkRecovery() {
    const {networkDetector} = this.options;
    if (!this.shouldReconnect || this.unsubscribeNetworkRecovery) return;
    if (!networkDetector) {
      console.warn(
        'Socket.IO reconnection failed and no network detector is available to retry on network regain',
      );
      return;
    }
    this.unsubscribeNetworkRecovery = networkDetector.addListener(isOnline => {
      if (!isOnline || !this.unsubscribeNetworkRecovery) return;
      this.disarmNetworkRecovery();
      this.kickConnect();
    });
  }

  private disarmNetworkRecovery() {
    this.unsubscribeNetworkRecovery?.();
    this.unsubscribeNetworkRecovery = null;
  }
}
