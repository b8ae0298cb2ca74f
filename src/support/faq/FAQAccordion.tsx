/*
 * Draws the common questions as rows that unfold their answer beneath them. A single index in the
 * state marks the open row, which is why opening one shuts another. Titles and answers come from
 * `getErrorReportModalLabels`, in the order given there. The result is a bare list of rows, so
 * scrolling is left to the parent.
 */
import {useState} from 'react';
import {View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData} from '@/store/selectors/languages';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {Glyph} from '@/ui/pictures/Glyph';
import {useLabels} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {getErrorReportModalLabels} from './faqSections';

/**
 * Glyph names: down marks an open answer, right a shut one.
 */
export const ARROW_DOWN_ICON = 'keyboard-arrow-down';
export const ARROW_RIGHT_ICON = 'keyboard-arrow-right';

/** Questions; one answer at a time is open. */
export function FAQAccordion() {
  const {background, common} = useTheme().colors;
  const {section_labels} = getErrorReportModalLabels(useLabels());
  // Language data that is missing counts as left to right.
  const isRightToLeft = !!useAppSelector(selectNativeLanguageData)?.rtlLanguage;
  // Null means that all are shut. 0 is the first question, so test against the index and not for
  // truth.
  const [openSection, setOpenSection] = useState<number | null>(null);
  // The title is the key, so titles must differ. Answers would not do: two questions share one.
  return section_labels.map(({title, content}, index) => {
    // With row 2 open, a press on row 5 stores 5 and row 2 shuts; another press on row 5 stores
    // null.
    const isOpen = index === openSection;
    return (
      <View key={title} style={{marginHorizontal: spacing.sm}}>
        <PressableBase
          testID={`FAQAccordion.${index}`}
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={() => setOpenSection(isOpen ? null : index)}
          style={{
            borderRadius: 0,
            paddingVertical: spacing.base,
            borderBottomWidth: 1,
            borderColor: background[100],
          }}
        >
          <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
            <Glyph
              name={isOpen ? ARROW_DOWN_ICON : ARROW_RIGHT_ICON}
              size={icon.lg}
              color={common[700]}
            />
            <VUText
              variant="label.md"
              color={common[700]}
              style={{flex: 1, textAlign: isRightToLeft ? 'right' : 'left'}}
            >
              {title}
            </VUText>
          </View>
        </PressableBase>
        {isOpen ? (
          <Animated.View entering={FadeIn.duration(200)} style={{padding: spacing.md}}>
            <VUText variant="body.md.default" color={common[700]}>
              {content}
            </VUText>
          </Animated.View>
        ) : null}
      </View>
    );
  });
}
