import {type ReactNode, useState} from 'react';
import {SettingInGameModal} from '@/exercise/settings/SettingInGameModal';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ReviewNavigationBar} from './ReviewNavigationBar';

/** A screen with words to listen to; its settings say how they are heard and written. */
export function SceneWithSettings({
  title,
  testID,
  ignoreBottomPadding,
  children,
}: {
  title: string;
  testID: string;
  ignoreBottomPadding?: boolean;
  children: ReactNode;
}) {
  const [isSettingsOpen, setIsSettingsOpen] = useState(false);
  return (
    <VUSafeContainerView testID={`${testID}.Container`} ignoreBottomPadding={ignoreBottomPadding}>
      <ReviewNavigationBar
        testID={testID}
        title={title}
        onSettingsPress={() => setIsSettingsOpen(!isSettingsOpen)}
        hasBottomLine
      />
      {children}
      <SettingInGameModal isVisible={isSettingsOpen} setIsSettingModalVisible={setIsSettingsOpen} />
    </VUSafeContainerView>
  );
}
