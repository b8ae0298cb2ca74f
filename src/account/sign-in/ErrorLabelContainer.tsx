import {useLayoutEffect} from 'react';
import {useAnnouncement} from '@/platform/system/announcement';
import {useAppDispatch} from '@/store/hooks';
import {clearError} from '@/store/slices/ui';
import {useIsInFront} from '@/ui/navigation/useIsInFront';
import {useLabels} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {getErrorLabels} from '../auth/errors';

/** Says what went wrong. An error from before it was there is none of its business. */
export function ErrorLabelContainer({message, testID}: {message: string; testID?: string}) {
  const dispatch = useAppDispatch();
  const labels = useLabels();
  const {error} = useTheme().colors;

  useLayoutEffect(() => {
    dispatch(clearError());
  }, [dispatch]);

  const shown = getErrorLabels(message, labels);
  // A page below the one in front shows the latest error, too.
  useAnnouncement(useIsInFront() ? shown : undefined);
  if (!shown) return null;
  return (
    <VUText
      testID={testID}
      variant="body.md.default"
      color={error[550]}
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={{width: '100%', textAlign: 'center', paddingVertical: spacing.sm}}
    >
      {shown}
    </VUText>
  );
}
