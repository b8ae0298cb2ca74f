import {useEffect} from 'react';
import {showToast} from '@/platform/system/toast';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectGlobalLabels} from '@/store/slices/global';
import {type MarketingEmailToast as Notice, uiActions, uiSelectors} from '@/store/slices/ui';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {getLabel} from '@/ui/texts/getLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';

function marketingEmailMessage({address, needsConfirmation}: Notice, labels: Labels): string {
  const text = (key: LabelKey) => fillPlaceholder(getLabel(labels, key), '%s', address);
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
