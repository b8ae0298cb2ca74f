/*
 * Checks the pure helpers that sort spoken and typed lines, place the practice card, choose the
 * line to say and assign Latin letters. Each test builds its lines from short ids that carry
 * speaker and time, so the expected lists can be read as timelines.
 */
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {WIDGET_ANCHOR_TOP} from './practiceTypes';
import {getChatMessages, getWidgetAnchorId, mergeTypedLines} from './roomPractice';
import {getLearnerRomanisations, getSayChipLine} from './teachLines';

/** "t10" is the tutor's line at 10 ms, "l20" the learner's at 20 ms. */
const lines = (...ids: string[]): TranscriptLine[] =>
  ids.map((id, index) => ({
    id,
    index,
    isUser: id.startsWith('l'),
    message: id,
    timestamp: Number(id.slice(1)),
  }));
const idsOf = (list: TranscriptLine[]) => list.map(({id}) => id);

test('typed answers stand among the spoken lines by time', () => {
  const merged = mergeTypedLines(lines('t10', 't30'), lines('l10', 'l20'));
  expect(idsOf(merged)).toEqual(['t10', 'l10', 'l20', 't30']);
});

// A window includes its start and excludes its end: t20 is hidden while t30 is back in the
// conversation. The window that begins at 50 has no end, so it hides t50 and whatever would
// follow.
test('what was said in a practice stays out of the conversation', () => {
  const all = lines('t10', 't20', 't30', 't40', 't50');
  const windows = [
    {start: 20, end: 30},
    {start: 50, end: null},
  ];
  expect(idsOf(getChatMessages(all, windows))).toEqual(['t10', 't30', 't40']);
});

// In the second row l20 falls within the offer but is the learner's, so the place stays open as
// null. In the fourth, t30 comes after the close at 25, so the card falls back to t10, the last
// line before 20.
test.each<[string, string[], number | null, number | null, string | null]>([
  ['no offer yet', ['t10'], null, null, null],
  ['the offer is not written down yet', ['t10', 'l20'], 20, null, null],
  ['after the line of the offer', ['t10', 't25', 't30'], 20, null, 't25'],
  ['the offer was closed before any line', ['t10', 't30'], 20, 25, 't10'],
  ['nothing was said before', ['t30'], 20, 25, WIDGET_ANCHOR_TOP],
])('the place of the card: %s', (_, ids, offeredAt, offerClosedAt, expected) => {
  expect(getWidgetAnchorId(lines(...ids), offeredAt, offerClosedAt)).toBe(expected);
});

const expectedLine = {th: 'สวัสดี', ro: 'sawatdee'};
const roomPractice = {isEnabled: true, isPracticeScreenVisible: false, isStartSheetOpen: false};
// The expected line arrives at 20. The learner's l15 is older and leaves it standing, while l25
// removes it. With a tap at 30 it also shows during speech, until the tutor's own line at 35 is
// newer than the tap.
test.each([
  ['while the tutor listens', {}, {}, true],
  ['until the learner has spoken', {}, {allTranscriptions: lines('t10', 'l25')}, false],
  ['not while the tutor speaks', {}, {agentState: 'speaking'}, false],
  ['while she says it on request', {sayTappedAt: 30}, {agentState: 'speaking'}, true],
  [
    'until her words are written down',
    {sayTappedAt: 30},
    {agentState: 'speaking', allTranscriptions: lines('t35')},
    false,
  ],
  ['not after the end', {}, {isConversationEnded: true}, false],
  [
    'not under the sheet of an offer',
    {},
    {roomPractice: {...roomPractice, isStartSheetOpen: true}},
    false,
  ],
] as const)('the line to say shows %s', (_, teaching, context, isShown) => {
  const line = getSayChipLine(
    {expectedLine, expectedReceivedAt: 20, sayTappedAt: null, ...teaching},
    {
      allTranscriptions: lines('t10', 'l15'),
      agentState: 'listening',
      isConversationEnded: false,
      roomPractice,
      ...context,
    },
  );
  expect(line).toBe(isShown ? expectedLine : null);
});

// At 25 and 26 the latest learner line is l10, so "second" replaces "first". A time equal to the
// line's counts too, which gives "third" to l30.
test('Latin letters belong to the latest line before them', () => {
  const romanisations = getLearnerRomanisations(lines('l10', 't20', 'l30'), [
    {ro: 'too early', receivedAt: 5},
    {ro: 'first', receivedAt: 25},
    {ro: 'second', receivedAt: 26},
    {ro: 'third', receivedAt: 30},
  ]);
  expect([...romanisations]).toEqual([
    ['l10', 'second'],
    ['l30', 'third'],
  ]);
});
