import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

type StepFrameProps = Pick<Parameters<typeof BottomNavMain>[0], 'primary' | 'secondary'> & {
  testID?: string;
  header?: ReactNode;
  /** Each page starts at its top. */
  page?: number;
  isCentered?: boolean;
  children: ReactNode;
};

/** What one button takes, from the line above it down to the safe area. */
const BUTTON_SPACE = 77;

/** A step of the workout that is read: its content scrolls above the buttons. */
export function StepFrame({
  testID,
  header,
  page,
  isCentered = false,
  children,
  primary,
  secondary,
}: StepFrameProps) {
  const {background} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  return (
    <View testID={testID} style={{flex: 1}}>
      {header}
      <ScrollView
        key={page}
        style={{flex: 1}}
        contentContainerStyle={[
          {padding: spacing.md, gap: spacing.md},
          isCentered && {flexGrow: 1, alignItems: 'center', justifyContent: 'center'},
        ]}
      >
        {children}
      </ScrollView>
      {primary ? (
        <View
          style={{
            paddingHorizontal: spacing.md,
            paddingBottom: bottom + spacing.sm,
            borderTopWidth: 1,
            borderTopColor: background[100],
          }}
        >
          <BottomNavMain
            primary={{variant: 'primary', ...primary}}
            secondary={secondary && {variant: 'secondary', ...secondary}}
          />
        </View>
      ) : (
        // So that the content stays where it is when the button comes.
        <View style={{height: BUTTON_SPACE + bottom}} />
      )}
    </View>
  );
}
