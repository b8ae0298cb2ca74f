import {openUrl} from '@/platform/system/links';

/** Notes come from outside: only links that a browser or a mail program takes are followed. */
export function openNoteLink(address: string) {
  if (/^(https?:|mailto:)/i.test(address)) openUrl(address).catch(() => undefined);
}
