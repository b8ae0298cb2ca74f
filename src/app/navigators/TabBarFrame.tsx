import type {ReactNode} from 'react';
import {FeedbackHost} from '@/exercise/answers/FeedbackHost';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useTheme} from '@/ui/theme/theme';

/** The white screen around a tab bar, which itself leaves room for the system's own buttons. */
export function TabBarFrame({children}: {children: ReactNode}) {
  const {common} = useTheme().colors;
  return (
    <FeedbackHost>
      <VUSafeContainerView
        ignoreBottomPadding
        style={{paddingBottom: 0}}
        backgroundColor={common[50]}
        navigationBarBackgroundColor={common[50]}
        statusBarBackgroundColor={common[50]}
      >
        {children}
      </VUSafeContainerView>
    </FeedbackHost>
  );
}
