import {useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import type {CardVariant} from '../card/cardLooks';
import {WordByWordPopOver} from './WordByWordPopOver';

export type WordByWordPopUpProps = {
  label: string[];
  unit?: string;
  lesson?: string;
  variant?: CardVariant;
  /** The word that the sentence is about. */
  keyword?: string;
  /** Smaller, in the default colour. */
  isReview?: boolean;
};

/** A sentence whose words tell their meaning when they are tapped. */
export function WordByWordPopUp({label, ...rest}: WordByWordPopUpProps) {
  const {brand} = useTheme().colors;
  const [waitingFor, setWaitingFor] = useState<number>();
  const isDisable = waitingFor !== undefined;
  const handleSpinner = (place: number, isSettled: boolean) =>
    setWaitingFor(current => (isSettled ? (current === place ? undefined : current) : place));
  return (
    <View style={{flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', width: '100%'}}>
      {label.map((word, place) => (
        <WordByWordPopOver
          // biome-ignore lint/suspicious/noArrayIndexKey: a word may stand twice in a sentence
          key={place}
          {...rest}
          text={word}
          sentence={label}
          isDisable={isDisable}
          onSpinner={isSettled => handleSpinner(place, isSettled)}
        />
      ))}
      {isDisable ? <ActivityIndicator color={brand[500]} style={{paddingBottom: 10}} /> : null}
    </View>
  );
}
