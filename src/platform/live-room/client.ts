import type {Room} from 'livekit-client';

/** Phones play what is subscribed by themselves. */
export function playVoices(_room: Room): void {}
