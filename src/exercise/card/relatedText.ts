/** Cuts a line at each whole word that equals the related text, without regard to case. */
export function splitAtRelatedText(
  line: string,
  related: string | null | undefined,
): {text: string; isRelated: boolean}[] {
  if (!related) return [{text: line, isRelated: false}];
  const literal = related.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return line
    .split(new RegExp(`(\\b${literal}\\b)`, 'gi'))
    .filter(Boolean)
    .map(text => ({text, isRelated: text.toLowerCase() === related.toLowerCase()}));
}
