import {createContext, type ReactNode, use} from 'react';
import {ScrollView, View} from 'react-native';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

export const SampleContext = createContext({isThai: false, isLong: false});

const TEXTS = {
  short: ['Continue', 'ดำเนินการต่อ'],
  title: ['Change your daily reminder', 'เปลี่ยนการแจ้งเตือนประจำวัน'],
  name: ['Thai', 'ภาษาไทย'],
  body: [
    'Learn a little every day, and your new language stays with you.',
    'เรียนวันละนิดทุกวัน แล้วภาษาใหม่จะอยู่กับคุณตลอดไป',
  ],
} as const;

/** Sample texts in the chosen language, twice as long when asked. */
export function useSample() {
  const {isThai, isLong} = use(SampleContext);
  return (name: keyof typeof TEXTS): string => {
    const text = TEXTS[name][isThai ? 1 : 0];
    return isLong ? `${text} ${text}` : text;
  };
}

export function GalleryPage({children}: {children: ReactNode}) {
  return (
    <ScrollView contentContainerStyle={{padding: spacing.md, gap: spacing.lg}}>
      {children}
    </ScrollView>
  );
}

export function Group({title, children}: {title: string; children: ReactNode}) {
  return (
    <View style={{gap: spacing.sm}}>
      <VUText variant="caption.emphasized" color={colorTokens.secondary[600]}>
        {title}
      </VUText>
      {children}
    </View>
  );
}
