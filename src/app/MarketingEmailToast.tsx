import {useEffect} from 'react';
import {showToast} from '@/platform/system/toast';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectGlobalLabels} from '@/store/slices/global';
import {type MarketingEmailToast as Notice, uiActions, uiSelectors} from '@/store/slices/ui';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {getLabel} from '@/ui/texts/getLabel';

const FALLBACKS = {
  toast_marketing_email_confirm_title: 'Almost there! Please confirm your email',
  toast_marketing_email_confirm_body:
    "We sent a link to %s. We'll only send tips after you confirm.",
  toast_marketing_email_saved: "Email saved. We'll send your learning tips to %s.",
} as const;

function marketingEmailMessage(
  {address, needsConfirmation}: Notice,
  labels: Parameters<typeof getLabel>[0],
): string {
  const text = (key: keyof typeof FALLBACKS) =>
    fillPlaceholder(getLabel(labels, key) || FALLBACKS[key], '%s', address);
  return needsConfirmation
    ? `${text('toast_marketing_email_confirm_title')}\n${text('toast_marketing_email_confirm_body')}`
    : text('toast_marketing_email_saved');
}

/** Says once, over whatever screen is open, that learning tips will come by e-mail. */
export function MarketingEmailToast() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const notice = useAppSelector(uiSelectors.selectMarketingEmailToast);

  useEffect(() => {
    if (!notice) return;
    showToast(marketingEmailMessage(notice, selectGlobalLabels(store.getState())), 'long');
    dispatch(uiActions.setMarketingEmailToast(null));
  }, [notice, dispatch, store]);

  return null;
}
