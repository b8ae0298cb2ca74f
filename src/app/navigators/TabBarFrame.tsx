import type {ReactNode} from 'react';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {OverlayHost} from '@/ui/OverlayHost';
import {useTheme} from '@/ui/theme/theme';

/** The white screen around a tab bar, which itself leaves room for the system's own buttons. */
export function TabBarFrame({children}: {children: ReactNode}) {
  const {common} = useTheme().colors;
  return (
    <OverlayHost>
      <VUSafeContainerView
        ignoreBottomPadding
        style={{paddingBottom: 0}}
        backgroundColor={common[50]}
        navigationBarBackgroundColor={common[50]}
        statusBarBackgroundColor={common[50]}
      >
        {children}
      </VUSafeContainerView>
    </OverlayHost>
  );
}
