/*
 * Leads the learner through the rules page by page, with a bar of segments on top that shows how
 * far they have come. The page number is the one piece of state, and the rule, the segments and
 * the main button all follow from it. Leaving at either end is left to the caller, through onClose
 * before the first page and onDone after the last.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {IconButtonSmall} from '@/exercise/answers/IconButtonSmall';
import {ImageAssets} from '@/images/imageAssets';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import type {Teach} from '../file/grammarGymFile';
import {GrammarGymTeachBody} from '../teach/GrammarGymTeachBody';
import {StepFrame} from './StepFrame';

type GrammarGymRuleProps = {teaches: readonly Teach[]; onDone: () => void; onClose: () => void};

/** The rules of the gym, one on each page. */
export function GrammarGymRule({teaches, onDone, onClose}: GrammarGymRuleProps) {
  const text = useText();
  const {neutralsLight, secondary} = useTheme().colors;
  // Starts at 0 whenever the component mounts, so coming back to the rules begins at the first
  // one.
  const [page, setPage] = useState(0);
  // Undefined when there are no rules; the frame then stays without a body.
  const teach = teaches[page];
  // With an empty list this is 0 >= -1 and so true, which still offers the button to start.
  const isLast = page >= teaches.length - 1;
  const goBack = () => (page === 0 ? onClose() : setPage(page - 1));
  return (
    <StepFrame
      testID="GrammarGym.Rule"
      page={page}
      header={
        <View style={{flexDirection: 'row', alignItems: 'center', paddingRight: spacing.md}}>
          <IconButtonSmall
            testID="GrammarGym.Rule.Back"
            image={ImageAssets.NEW_ICON_ARROW_LEFT}
            alt={text('btn_go_back')}
            onPress={goBack}
          />
          <View style={{flex: 1, flexDirection: 'row', gap: spacing.xs}}>
            {teaches.map((_, index) => {
              // The current page counts as filled: on the second of three pages, segments 0 and 1
              // are.
              const isFilled = index <= page;
              return (
                <View
                  // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its page
                  key={index}
                  testID={`GrammarGym.Rule.Segment${isFilled ? '.Filled' : ''}`}
                  style={{
                    flex: 1,
                    height: 8,
                    borderRadius: radius.xs,
                    backgroundColor: isFilled ? secondary[200] : neutralsLight[200],
                  }}
                />
              );
            })}
          </View>
        </View>
      }
      primary={
        isLast
          ? {
              text: text('btn_start_practice'),
              testID: 'GrammarGym.Rule.StartPractice',
              onPress: onDone,
            }
          : {
              text: text('btn_next'),
              testID: 'GrammarGym.Rule.Next',
              // Offered before the last page only, so the page can't run past the end of the list.
              onPress: () => setPage(page + 1),
            }
      }
    >
      {teach ? <GrammarGymTeachBody teach={teach} /> : null}
    </StepFrame>
  );
}
