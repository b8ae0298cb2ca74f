/** The dictionary of interface texts by key. A key that only a downloaded file names may stay without a text. */
export type Labels = Readonly<Record<string, string | undefined>>;
