import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {useOnMount} from '@/lib/useOnMount';
import {useAppDispatch} from '@/store/hooks';

/** Tells once that a screen of the first steps is seen. */
export function useReportView(
  breadcrumb: string,
  screen: string,
  metadata?: Record<string, unknown>,
): void {
  const dispatch = useAppDispatch();
  useOnMount(() => {
    leaveOnboardingBreadcrumb(breadcrumb, metadata);
    dispatch(logScreenViewEvent(screen));
  });
}
