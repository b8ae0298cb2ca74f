import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {useLatestState} from '@/lib/useLatestState';
import {useAnnouncement} from '@/platform/system/announcement';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CardGrid} from '../quiz/CardGrid';
import {GamesMatchingRevealingSmall} from '../quiz/GamesMatchingRevealingSmall';
import {SkipTick} from '../SkipTick';
import {useTimers} from '../useTimers';
import {
  endFlash,
  flashPair,
  getMatchingCardVariant,
  type MatchingCard,
  NEW_TABLE,
  tapCard,
} from './matchingRules';

const FLASH_MS = 200;
const SKIP_END_MS = 1000;

type MatchingGameLayoutProps = {
  title: string;
  isTranscriptOn: boolean;
  cards: readonly MatchingCard[];
  /** Testers see the words on the pictures, too. */
  isStaging: boolean;
  onFinish: (done: boolean) => void;
  playGameAnswerSound: (isCorrect: boolean, areEffectsOn: boolean) => void;
  isEffectEnabled: boolean;
  isUniqueCourse: boolean;
};

export function MatchingGameLayout({
  title,
  isTranscriptOn,
  cards,
  isStaging,
  onFinish,
  playGameAnswerSound,
  isEffectEnabled,
  isUniqueCourse,
}: MatchingGameLayoutProps) {
  // A tap may come after a flash has ended, but before that is drawn.
  const {shown: table, read, update} = useLatestState(() => NEW_TABLE);
  const [verdict, setVerdict] = useState('');
  const text = useText();
  const later = useTimers();

  const isComplete = table.matched.length === cards.length;
  const finish = useEffectEvent(() => onFinish(true));
  useEffect(() => {
    if (isComplete) finish();
  }, [isComplete]);

  function press(card: MatchingCard) {
    const before = read();
    update(latest => tapCard(latest, card));
    const {flashing} = read();
    if (!flashing || flashing === before.flashing) return setVerdict('');
    setVerdict(text(flashing.isMatch ? 'txt_game_correct' : 'txt_game_incorrect'));
    playGameAnswerSound(flashing.isMatch, isEffectEnabled);
    later(() => update(endFlash), FLASH_MS);
  }

  function matchAll() {
    const words = cards.filter(({type}) => type === 'label');
    words.forEach((word, place) => {
      const picture = cards.find(({name, type}) => name === word.name && type === 'image');
      if (!picture) return;
      later(() => update(latest => flashPair(endFlash(latest), word, picture)), place * FLASH_MS);
    });
    later(() => update(endFlash), words.length * FLASH_MS);
    later(() => onFinish(true), words.length * FLASH_MS + SKIP_END_MS);
  }

  useAnnouncement(verdict);
  return (
    <View testID="MatchingGame" style={{flex: 1, paddingHorizontal: spacing.md}}>
      <GameTitleControls title={title} containerStyle={{paddingVertical: spacing.sm}} />
      <SkipTick onPress={matchAll} />
      {/* For screen readers, which leave out what is wholly transparent. */}
      <VUText accessibilityLiveRegion="polite" style={{position: 'absolute', opacity: 0.01}}>
        {verdict}
      </VUText>
      <CardGrid>
        {cards.map(card => (
          <GamesMatchingRevealingSmall
            key={card.id}
            testID={`MatchingGame.${card.id}`}
            variant={getMatchingCardVariant(table, card)}
            image={card.image}
            text={isStaging || card.image === undefined ? card.name : undefined}
            translatedText={isTranscriptOn ? card.transcript : undefined}
            translation={
              cards.find(({name, translation}) => name === card.name && translation)?.translation
            }
            isMatchGame
            isUniqueCourse={isUniqueCourse}
            onPress={() => press(card)}
          />
        ))}
      </CardGrid>
    </View>
  );
}
