import {expect, type Locator, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {removeSpecialCharExceptDash, removeWordsInBrackets} from '@/lib/text';
import type {DownloadParams} from '@/navigation/routeParams';
import {startAsLearner} from './learner';

declare const vantu: AppConsoleHandle;

declare let latestSound: string | undefined;

/** Notes which file of the device is played, for a test has no ears. Call it before the app opens. */
export const listenIn = (page: Page) =>
  page.addInitScript(() => {
    const paths = new Map<string, string>();
    let latestRead = '';
    const {get} = IDBObjectStore.prototype;
    IDBObjectStore.prototype.get = function (path) {
      const request = get.call(this, path);
      request.addEventListener('success', () => {
        latestRead = String(path);
      });
      return request;
    };
    const {createObjectURL} = URL;
    URL.createObjectURL = file => {
      const url = createObjectURL(file);
      paths.set(url, latestRead);
      return url;
    };
    const {play} = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      Object.assign(globalThis, {latestSound: paths.get(this.src)});
      return play.call(this);
    };
  });

/** The id of the phrase that the listening game asks for. */
async function hear(page: Page) {
  await page.evaluate(() => {
    latestSound = undefined;
  });
  await page.getByTestId('IconButtonLarge.pressable').click();
  const sound = await page.waitForFunction(() => latestSound);
  return /(\w+)\.mp3$/.exec((await sound.jsonValue()) ?? '')?.[1];
}

/** Downloads the unit for a new learner and opens one of its lessons. */
export async function openLesson(page: Page, {unit = '01', ...params}: DownloadParams) {
  await listenIn(page);

  await startAsLearner(page);
  await expect(page.getByTestId(/^CourseProgression/).first()).toBeVisible();
  await page.evaluate(
    params => vantu.navigation.navigate('download-screen', {isLessonRelated: true, ...params}),
    {unit, ...params},
  );
  await expect(page.getByTestId('GameContainer')).toBeVisible();
}

type Phrase = {id: string; target: string; transcript: string; native: string};

/** What the unit teaches, as the learner reads it. */
export function readPhrases(page: Page, unit: string): Promise<Phrase[]> {
  return page.evaluate(unit => {
    const {contentData} = vantu.store.getState();
    type Lessons = Record<string, {original: string; transcript?: string}>[];
    const lessonsOf = (table: keyof typeof contentData) =>
      (contentData[table][unit]?.content ?? []) as Lessons;
    const phrasesOf = (
      target: 'targetWords' | 'targetSentences' | 'targetDialogues',
      native: 'localeWords' | 'localeSentences' | 'localeDialogues',
    ) => {
      const meanings = Object.assign({}, ...lessonsOf(native));
      return lessonsOf(target).flatMap(lesson =>
        Object.entries(lesson).map(([id, {original, transcript = ''}]) => ({
          id,
          target: original,
          transcript,
          native: meanings[id]?.original as string,
        })),
      );
    };
    return [
      ...phrasesOf('targetWords', 'localeWords'),
      ...phrasesOf('targetSentences', 'localeSentences'),
      ...phrasesOf('targetDialogues', 'localeDialogues'),
    ];
  }, unit);
}

/** Blanks don't count: a prompt may stand word by word. */
const plain = (text: string) =>
  removeSpecialCharExceptDash(removeWordsInBrackets(text)).replaceAll(/[-\s]+/g, '');
const isSame = (a: string, b: string) => plain(a) === plain(b);

const firstLine = async (locator: Locator) =>
  (await locator.innerText()).split('\n').find(Boolean) ?? '';

/** Taps the option whose text is right, or else another one. */
async function choose(options: Locator, isRight: boolean, answers: string[]) {
  for (const option of await options.all()) {
    const text = await firstLine(option);
    if (answers.some(answer => isSame(answer, text)) === isRight) return option.click();
  }
  throw new Error(`No ${isRight ? 'right' : 'wrong'} option for ${answers}`);
}

/** Of the listening game also what it played. */
type PlayedStep = {game: string; isRight?: boolean; heard?: string};

/**
 * Answers the shown step as a learner who knows the unit would, or wrong on purpose, and goes on to
 * the next one. Says whether the app found a judged answer right.
 */
export async function playStep(
  page: Page,
  phrases: Phrase[],
  isRight = true,
  onVerdict?: (game: string) => Promise<void>,
): Promise<PlayedStep> {
  const check = page.getByTestId('GameContinueButton');
  /** What the phrase on the card means; the card may show its transcript below it. */
  const readCard = async (testID: string) => {
    const shown = plain(await page.getByTestId(testID).innerText());
    const asked = (text: string) => shown.startsWith(plain(text)) && plain(text).length;
    const [best] = phrases
      .flatMap(({target, transcript, native}) => [
        {length: asked(native), answers: [target, transcript]},
        {length: asked(target), answers: [native]},
      ])
      .sort((a, b) => Number(b.length) - Number(a.length));
    return best?.length ? best.answers : [];
  };
  const isShown = (testID: string) => page.getByTestId(testID).isVisible();
  /** Checks the answer and reads the verdict. */
  const judge = async (game: string) => {
    if (game !== 'writing') await check.click();
    const verdict = page.getByTestId('BottomNavAnswerFeedback');
    const title = await firstLine(verdict);
    await onVerdict?.(game);
    // A finger that has just drawn a quick line must be heard at its first tap.
    await page.getByTestId('GameContinueBtn')[game === 'writing' ? 'tap' : 'click']();
    await expect(verdict).toBeHidden();
    return {game, isRight: ['Correct!', 'Great job!', 'Excellent!'].includes(title)};
  };

  if (await isShown('RevealingGame.pressable')) {
    const answers = await readCard('RevealingGame.pressable');
    await choose(page.getByTestId(/^RevealingGame\..+\.card$/), isRight, answers);
    return judge('quiz');
  }
  if (await isShown('TranslationGame')) {
    const answers = await readCard('CardLearnContent.pressable');
    await choose(page.getByTestId(/^TranslationGame\.\d+$/), isRight, answers);
    return judge('translation');
  }
  if (await isShown('ListeningGame')) {
    const heard = await hear(page);
    const answers = phrases.filter(({id}) => id === heard).map(({target}) => target);
    await choose(page.getByTestId(/^ListeningGame\.\d+$/), isRight, answers);
    return {...(await judge('listening')), heard};
  }
  if (await isShown('SortingGame')) {
    await putInOrder(page, await readCard('CardLearnContent.pressable'), isRight);
    return judge('sorting');
  }
  if (await isShown('MatchingGame')) {
    await matchPairs(page);
    return {game: 'matching'};
  }
  if (await isShown('WritingGame')) {
    await writeCharacter(page);
    return judge('writing');
  }
  if (await isShown('ConversationGameOption')) {
    await fillDialogue(page, phrases, isRight);
    return judge('conversation');
  }
  await check.click();
  return {game: 'card'};
}

const tiles = /^GamesSorting\.Option\./;

async function putInOrder(page: Page, answers: string[], isRight: boolean) {
  const bank = page.getByTestId(tiles);
  const texts = await bank.allInnerTexts();
  for (const answer of answers) {
    const words = removeSpecialCharExceptDash(removeWordsInBrackets(answer)).trim().split(/\s+/);
    const free = [...texts];
    const places = words.map(word => {
      const place = free.findIndex(text => isSame(text, word));
      free[place] = '';
      return place;
    });
    if (places.includes(-1)) continue;
    for (const place of isRight ? places : places.reverse()) await bank.nth(place).click();
    return;
  }
  throw new Error(`The words ${texts} do not make ${answers}`);
}

/** Puts the missing word into each line of the dialogue, or wrong ones. */
async function fillDialogue(page: Page, phrases: Phrase[], isRight: boolean) {
  const bank = page.getByTestId(/^ConversationGameOption\.\d+$/);
  const free = await bank.allInnerTexts();
  const slot = page.getByTestId('GamesConversationOptions.Pressable');
  const lines = page.getByTestId(/^GamesConversationPlay\./).filter({has: slot});
  const places = (await lines.allInnerTexts()).map(text => {
    const shown = text.split('\n');
    const phrase = phrases.findLast(({native}) => native === shown.at(-1));
    const words = [phrase?.target, phrase?.transcript].flatMap(text => text?.split(' ') ?? []);
    const place = free.findIndex(word => word && words.includes(word) && !shown.includes(word));
    free[place] = '';
    return place;
  });
  for (const place of isRight ? places : places.reverse()) await bank.nth(place).click();
}

/** Writes the character by heart, with one stroke of the finger after the other. */
async function writeCharacter(page: Page) {
  await page.getByTestId('WritingGame.Write').click();
  const board = page.getByTestId('WritingCanvas.Surface');
  const {x = 0, y = 0} = (await board.boundingBox()) ?? {};
  const strokes = await page.getByTestId('WritingCanvas').evaluate(canvas =>
    Array.from(canvas.querySelectorAll('path'), path =>
      Array.from({length: 25}, (_, part) => {
        const {x, y} = path.getPointAtLength((part / 24) * path.getTotalLength());
        return {x, y};
      }),
    ),
  );
  const screen = await page.context().newCDPSession(page);
  for (const line of strokes) {
    for (const [index, point] of line.entries()) {
      await screen.send('Input.dispatchTouchEvent', {
        type: index ? 'touchMove' : 'touchStart',
        touchPoints: [{x: x + point.x, y: y + point.y}],
      });
    }
    await screen.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  }
}

/** In test builds the pictures bear their words, too. */
async function matchPairs(page: Page) {
  const cards = page.getByTestId(/^MatchingGame\..+\.card$/);
  const texts = (await cards.allInnerTexts()).map(text => text.split('\n').filter(Boolean));
  for (const [index, [name = '']] of texts.entries()) {
    const picture = texts.findIndex((lines, other) => other !== index && lines.includes(name));
    if (picture < 0) continue;
    await cards.nth(index).click();
    await cards.nth(picture).click();
    // The pair flashes, and a card pressed meanwhile does not count.
    await page.waitForTimeout(250);
  }
}

/** Plays until the lesson is over. `isRight` says for each judged step how to answer it. */
export async function playLesson(
  page: Page,
  unit: string,
  isRight: (judgedSteps: number) => boolean = () => true,
  onVerdict?: (game: string) => Promise<void>,
) {
  const phrases = await readPhrases(page, unit);
  const played: PlayedStep[] = [];
  const frame = page.getByTestId('GameContainer');
  while (await frame.isVisible()) {
    const judged = played.filter(step => step.isRight !== undefined).length;
    const step = await page.getByTestId('GameStep').locator('> *').last().elementHandle();
    played.push(await playStep(page, phrases, isRight(judged), onVerdict));
    // The next step stands there in the same moment.
    await step?.waitForElementState('hidden');
  }
  return played;
}
