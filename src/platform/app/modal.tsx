import type {ReactNode} from 'react';
import {type ModalProps, Modal as SystemModal, View} from 'react-native';
import {isIOS} from '../platformConstant';

/** On iPhones a gesture of VoiceOver closes a window, as the back button does on Android. */
export function Modal({children, ...props}: ModalProps & {children?: ReactNode}) {
  return (
    <SystemModal {...props}>
      <View
        collapsable={!isIOS}
        onAccessibilityEscape={props.onRequestClose as () => void}
        style={{flex: 1}}
      >
        {children}
      </View>
    </SystemModal>
  );
}

/** iPhones show windows one after the other and tell when one has gone. Android shows any at any time. */
export const doWindowsTakeTurns = isIOS;
