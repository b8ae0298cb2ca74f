/*
 * Draws the lives of a game as a small bar with one cell for each of maxLives, filled from the
 * left. It serves for any game, as the numbers come in as props and the test id can be replaced.
 */
import {View} from 'react-native';
import {useCountedText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';

const INNER = 2;

/** A cell for each life; those that are left are filled. */
export function GrammarGymLives({
  lives,
  maxLives,
  testID = 'GrammarGym.Lives',
}: {
  /**
   * With 2 of 3 lives, cells 0 and 1 are filled and cell 2 is gray. At 0 all are gray.
   */
  lives: number;
  maxLives: number;
  testID?: string;
}) {
  const {brand, common, neutralsLight} = useTheme().colors;
  // If the text comes out empty, the bar isn't offered to screen readers as an element.
  const label = useCountedText()('txt_grammar_gym_lives_left', lives, lives, maxLives);
  return (
    <View
      testID={testID}
      accessible={label !== ''}
      accessibilityLabel={label || undefined}
      style={{
        flexDirection: 'row',
        gap: INNER,
        width: 56,
        height: 18,
        padding: INNER,
        borderWidth: 2,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
        backgroundColor: common[50],
      }}
    >
      {Array.from({length: maxLives}, (_, life) => {
        // Only the outer ends get the large radius; a single life is both first and last and gets
        // it on both sides.
        const left = life === 0 ? radius.md : INNER;
        const right = life === maxLives - 1 ? radius.md : INNER;
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a life is its place
            key={life}
            style={{
              flex: 1,
              borderTopLeftRadius: left,
              borderBottomLeftRadius: left,
              borderTopRightRadius: right,
              borderBottomRightRadius: right,
              backgroundColor: life < lives ? brand[500] : neutralsLight[200],
            }}
          />
        );
      })}
    </View>
  );
}
