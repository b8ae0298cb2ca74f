import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {SettingsNavigationBar} from '@/motivation/top-bar/SettingsNavigationBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {spacing} from '@/ui/theme/tokens';

type SettingsPageFrameProps = {
  title: string;
  onBack: () => void;
  /** Of the bar with the title. */
  testID?: string;
  children: ReactNode;
};

export function SettingsPageFrame({title, onBack, testID, children}: SettingsPageFrameProps) {
  return (
    <VUSafeContainerView ignoreBottomPadding>
      <SettingsNavigationBar title={title} goPreviousScene={onBack} testID={testID} />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{padding: spacing.md, paddingBottom: spacing.xl, gap: spacing.lg}}
      >
        {children}
      </ScrollView>
    </VUSafeContainerView>
  );
}
