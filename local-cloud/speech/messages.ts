/** A message of the speech service: headers, an empty line and a body. */
export interface SpeechMessage {
  headers: Record<string, string>;
  body: Buffer;
}

/** Binary ones begin with the length of their headers. */
export function readMessage(data: Buffer, isBinary: boolean): SpeechMessage {
  const emptyLine = isBinary ? 2 + data.readUInt16BE(0) : data.indexOf('\r\n\r\n');
  const end = emptyLine < 0 ? data.length : emptyLine;
  const lines = data.toString('utf8', isBinary ? 2 : 0, end).split('\r\n');
  const headers = lines.filter(Boolean).map(line => {
    const colon = line.indexOf(':');
    return [line.slice(0, colon).trim().toLowerCase(), line.slice(colon + 1).trim()];
  });
  return {headers: Object.fromEntries(headers), body: data.subarray(isBinary ? end : end + 4)};
}

export const writeMessage = (path: string, requestId: string, body: object): string =>
  [
    `X-RequestId:${requestId}`,
    `Path:${path}`,
    'Content-Type:application/json; charset=utf-8',
    '',
    JSON.stringify(body),
  ].join('\r\n');
