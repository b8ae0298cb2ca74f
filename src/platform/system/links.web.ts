import {VANTU_NEW_APP_URL} from '../addresses';
import {inspect} from '../browser/inspect.web';

const listeners = new Set<(url: string) => void>();

let initialUrl: string | null | undefined;

export function addUrlListener(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** http://localhost:9200/?link=vantu://widget/streak starts the app as that link would on a phone. */
export async function getInitialUrl(): Promise<string | null> {
  if (initialUrl === undefined) {
    const address = new URL(window.location.href);
    initialUrl = address.searchParams.get('link');
    if (initialUrl !== null) {
      // Reloading the page is a start of its own.
      address.searchParams.delete('link');
      window.history.replaceState(window.history.state, '', address);
    }
  }
  return initialUrl;
}

export async function canOpenUrl(url: string): Promise<boolean> {
  return /^(https?|mailto|tel|vantu|market):/i.test(url);
}

export async function openUrl(url: string): Promise<void> {
  if (/^vantu:/i.test(url)) return openLink(url);
  // The website leads to the store, which a browser can't open.
  if (/^market:/i.test(url)) return openUrl(VANTU_NEW_APP_URL);
  if (!(await canOpenUrl(url))) throw new Error(`A browser cannot open ${url}`);
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
  else window.location.href = url;
}

function openLink(url: string): void {
  for (const listener of [...listeners]) listener(url);
}

inspect({openLink});
