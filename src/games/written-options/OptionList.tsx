import type {ComponentProps} from 'react';
import {ScrollView} from 'react-native';
import {FEEDBACK_ROOM} from '@/exercise/answers/feedbackLooks';
import {GamesAnswerList} from '@/exercise/answers/GamesAnswerList';
import {spacing} from '@/ui/theme/tokens';

type Option = {id: string; name: string; transcript?: string | null};

export type OptionListProps = Pick<
  ComponentProps<typeof GamesAnswerList>,
  'correctAsset' | 'hasTranscript' | 'isTranscriptEnabled' | 'selectedOption' | 'setSelectedOption'
> & {
  options: readonly Option[];
  /** The rows get its numbers: "ListeningGame.1". */
  testID: string;
  isChecked: boolean;
};

export function OptionList({options, testID, isChecked, ...rest}: OptionListProps) {
  return (
    <ScrollView
      accessibilityRole="radiogroup"
      showsVerticalScrollIndicator={false}
      style={{flex: 1}}
      contentContainerStyle={{
        paddingVertical: spacing.sm,
        paddingBottom: isChecked ? FEEDBACK_ROOM : 0,
      }}
    >
      {options.map(({id, name, transcript}, index) => (
        <GamesAnswerList
          key={id}
          testID={`${testID}.${index + 1}`}
          name={name}
          transcript={transcript}
          isCheckAnswer={isChecked}
          isInGameResultModalVisible={isChecked}
          isAnswerCorrect={rest.selectedOption === rest.correctAsset}
          {...rest}
        />
      ))}
    </ScrollView>
  );
}
