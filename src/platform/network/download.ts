import {fetch} from 'expo/fetch';
import {failWhenSilent} from '@/lib/failWhenSilent';
import {writeFile} from '../storage/files';

export interface Download {
  url: string;
  /** The file that the answer's body is written to, whatever the answer's status. */
  path: string;
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  /** `expected` is 0 when the server does not tell. */
  onProgress?: (received: number, expected: number) => void;
}

/** Fails only when there was no complete answer; the caller judges the status. */
export async function downloadFile(download: Download): Promise<{status: number}> {
  const {url, path, method = 'GET', headers, body, onProgress} = download;
  const {status, content} = await failWhenSilent(async (onSign, signal) => {
    const response = await fetch(url, {method, headers, body, signal});
    onSign();
    const expected = Number(response.headers.get('content-length') ?? 0);
    const parts: Uint8Array[] = [];
    let received = 0;
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
      onSign();
      parts.push(part.value);
      received += part.value.byteLength;
      // Of a compressed answer the server tells the smaller size.
      onProgress?.(received, expected && Math.max(expected, received));
    }
    return {status: response.status, content: join(parts, received)};
  });
  await writeFile(path, content);
  return {status};
}

function join(parts: Uint8Array[], length: number): Uint8Array {
  const whole = new Uint8Array(length);
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.byteLength;
  }
  return whole;
}
