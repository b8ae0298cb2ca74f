import {isPlainRecord} from '@/lib/isPlainRecord';

/** Storage may answer with a document about an error. Fails on text that is not JSON. */
export function isDownloadedContentError(text: string): boolean {
  const document: unknown = JSON.parse(text);
  const error = isPlainRecord(document) ? document.error : undefined;
  return isPlainRecord(error) && typeof error.code === 'number';
}

/** Fails when the text is no content. */
export async function validateDownloadedContent(text: string): Promise<void> {
  if (isDownloadedContentError(text)) {
    throw new Error('The downloaded file holds an error instead of content');
  }
}
