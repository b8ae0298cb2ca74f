import {useState} from 'react';
import {deleteUserAccount, startLogout} from '@/account/auth/logout';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {uiActions} from '@/store/slices/ui';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

type SheetProps = {isOpen: boolean; onClose: () => void; onConfirm: () => void};

/** Stays until the signed-out screens replace the page, or until the failure can be read below it. */
export function LogoutSheet({isOpen, onClose, onConfirm}: SheetProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {uid} = useAppSelector(selectCurrentUserData);
  const [isLeaving, setLeaving] = useState(false);
  return (
    <BottomSheetOptions
      variant="basic"
      testID="LogoutModal"
      isOpen={isOpen}
      onClose={onClose}
      title={text('logout_txt')}
      content={text('login_msg_loseProgressDialog')}
      primaryBtnText={text('logout_txt')}
      secondaryBtnText={text('language_picker_btt_cancel')}
      onPrimaryBtnPress={() => {
        if (isLeaving) return;
        setLeaving(true);
        onConfirm();
        void dispatch(startLogout(uid)).finally(() => {
          setLeaving(false);
          onClose();
        });
      }}
    />
  );
}

export function DeleteAccountSheet({isOpen, onClose, onConfirm}: SheetProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  return (
    <BottomSheetOptions
      variant="basic"
      testID="DeleteAccountModal"
      isOpen={isOpen}
      onClose={onClose}
      title={text('txt_delete_your_account')}
      content={text('setting_txt_desc_delete_account')}
      primaryBtnText={text('settings_btn_delete_account')}
      secondaryBtnText={text('language_picker_btt_cancel')}
      onPrimaryBtnPress={() => {
        onConfirm();
        dispatch(uiActions.openSpinner());
        void dispatch(deleteUserAccount());
      }}
    />
  );
}
