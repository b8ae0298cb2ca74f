/** Each word lies on the table twice, as a text and as a picture. */
export type MatchingCard = {
  id: string;
  type: 'label' | 'image';
  /** The word in the target language. Cards of one name are a pair. */
  name: string;
  /** The word's id, on its text. */
  key?: string;
  transcript?: string | null;
  translation?: string;
  image?: string | number;
};

type Pair = {first: MatchingCard; second: MatchingCard; isMatch: boolean};

type MatchingTable = {
  selected: MatchingCard | null;
  /** Was just judged, and shows the verdict for a moment. */
  flashing: Pair | null;
  matched: readonly MatchingCard[];
};

export const NEW_TABLE: MatchingTable = {selected: null, flashing: null, matched: []};

const isSame = (one: MatchingCard | null | undefined, other: MatchingCard) =>
  one?.name === other.name && one.type === other.type;

const isMatched = ({matched}: MatchingTable, {name}: MatchingCard) =>
  matched.some(card => card.name === name);

const isFlashing = ({flashing}: MatchingTable, card: MatchingCard) =>
  isSame(flashing?.first, card) || isSame(flashing?.second, card);

/** Selects, deselects or judges. A tap without effect gives the same table. */
export function tapCard(table: MatchingTable, card: MatchingCard): MatchingTable {
  const {selected, flashing} = table;
  if (isMatched(table, card)) return table;
  if (flashing) {
    return selected || isFlashing(table, card) ? table : {...table, selected: card};
  }
  if (!selected) return {...table, selected: card};
  if (isSame(selected, card)) return {...table, selected: null};
  return flashPair(table, selected, card);
}

export const flashPair = (
  table: MatchingTable,
  first: MatchingCard,
  second: MatchingCard,
): MatchingTable => ({
  ...table,
  selected: null,
  flashing: {first, second, isMatch: first.name === second.name},
});

export const endFlash = ({selected, flashing, matched}: MatchingTable): MatchingTable => ({
  selected,
  flashing: null,
  matched: flashing?.isMatch ? [...matched, flashing.first, flashing.second] : matched,
});

export function getMatchingCardVariant(table: MatchingTable, card: MatchingCard) {
  if (isMatched(table, card)) return 'disabled';
  if (isFlashing(table, card)) return table.flashing?.isMatch ? 'success' : 'error';
  return isSame(table.selected, card) ? 'selected' : 'default';
}
