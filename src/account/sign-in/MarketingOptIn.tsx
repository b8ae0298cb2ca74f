import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectIsMarketingEmailOn, userPreferenceActions} from '@/store/slices/userPreference';
import {useText} from '@/ui/texts/useLabels';
import {CheckboxText} from './CheckboxText';

/** The box that every visit starts without; what it says is read after the sign-in. */
export function MarketingOptIn() {
  const dispatch = useAppDispatch();
  const text = useText();
  return (
    <CheckboxText
      testID="AuthScene.MarketingEmailCheckbox"
      checked={useAppSelector(selectIsMarketingEmailOn)}
      onChange={isOn => dispatch(userPreferenceActions.setIsMarketingEmailOn(isOn))}
      label={text('txt_marketing_email_opt_in')}
      description={text('txt_marketing_email_unsubscribe_anytime')}
    />
  );
}
