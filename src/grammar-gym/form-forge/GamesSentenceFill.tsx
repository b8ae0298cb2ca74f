import {Fragment} from 'react';
import {PixelRatio, StyleSheet, View} from 'react-native';
import {isIOS} from '@/platform/platformConstant';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {WORD_SIZE} from './wordSize';

const NO_BREAK_SPACE = '\u00a0';
const WORD_JOINER = '\u2060';
const EMPTY_GAP = NO_BREAK_SPACE.repeat(8);
const DOT_WIDTH = 4;

type GamesSentenceFillProps = {
  testID?: string;
  beforeGap: string;
  afterGap: string;
  filledWord?: string;
  translation: string;
};

/** A sentence with a gap, which stays underlined once it is filled. */
export function GamesSentenceFill({
  testID,
  beforeGap,
  afterGap,
  filledWord = EMPTY_GAP,
  translation,
}: GamesSentenceFillProps) {
  const {common, neutralsDark, neutralsLight} = useTheme().colors;
  // Only spaces may break the line, and they carry no dots.
  const runs = filledWord.split(/( +)/).filter(Boolean);
  return (
    <View style={{gap: spacing.sm}}>
      <View
        testID={testID}
        style={{padding: spacing.md, borderRadius: radius.base, backgroundColor: neutralsLight[50]}}
      >
        <VUText variant="target.lg.emphasized" color={common[700]} style={WORD_SIZE}>
          {beforeGap}
          {runs.map((run, index) =>
            run.startsWith(' ') ? (
              run
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: a run is its place
              <Fragment key={index}>
                {run}
                {WORD_JOINER}
                <DottedLine under={run} />
              </Fragment>
            ),
          )}
          {afterGap}
        </VUText>
      </View>
      {translation ? (
        <VUText
          variant="body.md.default"
          color={neutralsDark[200]}
          style={{fontStyle: 'italic', paddingHorizontal: spacing.xs}}
        >
          {`(${translation})`}
        </VUText>
      ) : null}
    </View>
  );
}

/**
 * A mark without a width after a run of letters, from which the dots run back below them. No text
 * of a phone can be underlined with dots in a colour of their own.
 */
function DottedLine({under}: {under: string}) {
  const {secondary} = useTheme().colors;
  const fontScale = PixelRatio.getFontScale();
  const dotCount = Math.ceil((under.length * WORD_SIZE.fontSize * fontScale) / DOT_WIDTH);
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.mark}>
      <View style={[styles.room, {top: isIOS ? 0 : 4 * fontScale}]}>
        <View>
          <VUText
            variant="target.lg.emphasized"
            isPaddingTop={false}
            allowFontScaling={!isIOS}
            style={[WORD_SIZE, isIOS && {fontSize: WORD_SIZE.fontSize * fontScale}, styles.measure]}
          >
            {under}
          </VUText>
          <View style={styles.line}>
            {Array.from({length: dotCount}, (_, dot) => (
              <View
                // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
                key={dot}
                style={[styles.dot, {backgroundColor: secondary[500]}]}
              />
            ))}
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {width: 0, height: 1},
  // Wider than any word: the copy of the run must find room for one line.
  room: {position: 'absolute', right: 0, width: 1000, alignItems: 'flex-end'},
  measure: {height: 0, opacity: 0},
  line: {
    ...StyleSheet.absoluteFill,
    bottom: undefined,
    height: 2,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  dot: {width: 2, height: 2, marginHorizontal: 1, borderRadius: 1},
});
