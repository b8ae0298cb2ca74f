/** A heading, a text, or both. A text may hold line breaks and nothing else to lay it out. */
export type LegalSection = {title?: string; text?: string};
