/** A phone's screen reader goes by the system's language. */
export function setDocumentLanguage(_language: string): void {}
