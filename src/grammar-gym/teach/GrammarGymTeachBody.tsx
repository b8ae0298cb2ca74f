import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageName} from '@/store/selectors/languages';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {typographyTokens} from '@/ui/theme/typography';
import {VUText} from '@/ui/typography/VUText';
import type {Teach} from '../file/grammarGymFile';

/** One rule on one page: in words, as a table, in a sentence, and what helps to remember it. */
export function GrammarGymTeachBody({teach}: {teach: Teach}) {
  const text = useText();
  const {blueLight, common, neutralsDark, secondary, yellowDark, yellowLight} = useTheme().colors;
  const language = useAppSelector(selectTargetLanguageName);
  const {example, heading, rule, table, tips} = teach;
  return (
    <View style={{gap: spacing.md}}>
      <VUText variant="caption.emphasized" color={secondary[500]}>
        {text('txt_grammar_gym_language_grammar', language)}
      </VUText>
      <View style={{gap: spacing.sm}}>
        <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
          {heading}
        </VUText>
        <VUText variant="body.sm.default" color={common[700]}>
          {rule}
        </VUText>
        {table.length > 0 ? <WordTable rows={table} /> : null}
      </View>
      {example ? (
        <View
          testID="GrammarGym.Teach.Example"
          style={{
            gap: spacing.xs,
            padding: spacing.base,
            borderRadius: radius.base,
            backgroundColor: blueLight[100],
          }}
        >
          <VUText variant="body.md.emphasized" color={common[700]}>
            {example.target}
          </VUText>
          {example.translation ? (
            <VUText variant="body.sm.default" color={neutralsDark[200]}>
              {example.translation}
            </VUText>
          ) : null}
        </View>
      ) : null}
      {tips.map(tip => (
        <View
          key={tip}
          testID="GrammarGym.Teach.Tip"
          style={{
            flexDirection: 'row',
            gap: spacing.sm,
            padding: spacing.base,
            borderRadius: radius.base,
            backgroundColor: yellowLight[100],
          }}
        >
          <View
            style={{height: typographyTokens.body.sm.default.lineHeight, justifyContent: 'center'}}
          >
            <ImageBase
              source={ImageAssets.IC_PIN_OUTLINE_16}
              tintColor={yellowDark[400]}
              style={{width: icon.sm, height: icon.sm}}
            />
          </View>
          <VUText variant="body.sm.default" color={common[700]} style={{flex: 1}}>
            {tip}
          </VUText>
        </View>
      ))}
    </View>
  );
}

function WordTable({rows}: {rows: Teach['table']}) {
  const {common, neutralsLight} = useTheme().colors;
  const line = neutralsLight[200];
  return (
    <View
      testID="GrammarGym.Teach.Table"
      style={{borderWidth: 2, borderColor: line, borderRadius: radius.base}}
    >
      {rows.map(({word, meaning}, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place; a word may stand twice
          key={index}
          style={[
            {
              flexDirection: 'row',
              gap: spacing.sm,
              paddingHorizontal: spacing.base,
              paddingVertical: spacing.sm,
            },
            index > 0 && {borderTopWidth: 2, borderTopColor: line},
          ]}
        >
          <VUText variant="body.sm.emphasized" color={common[700]} style={{flex: 1}}>
            {word}
          </VUText>
          {meaning ? (
            <VUText variant="body.sm.default" color={common[700]} style={{flex: 1.6}}>
              {meaning}
            </VUText>
          ) : null}
        </View>
      ))}
    </View>
  );
}
