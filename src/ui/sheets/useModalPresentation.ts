import {useEffect, useRef, useState} from 'react';
import {useIsInFront} from '../navigation/useIsInFront';
import {registerSheetBackDismiss} from './backDismiss';
import type {SheetHandle} from './SheetSurface';

/**
 * Turns its owner's open flag into commands for a sheet, and reports every dismissal back, whoever
 * started it. Each opening after a dismissal gets a fresh sheet through `modalKey`.
 */
export function useModalPresentation(isOpen: boolean, onClose?: () => void, dismissible = true) {
  const [modalKey, setModalKey] = useState(0);
  const modalRef = useRef<SheetHandle>(null);
  const isDismissed = useRef(false);
  const unregister = useRef<(() => void) | undefined>(undefined);
  const isDismissible = useRef(dismissible);
  const isInFront = useIsInFront();

  useEffect(() => {
    isDismissible.current = dismissible;
  }, [dismissible]);

  useEffect(() => {
    if (!isOpen) return;
    isDismissed.current = false;
    modalRef.current?.present();
    return () => {
      if (!isDismissed.current) modalRef.current?.dismiss();
    };
  }, [isOpen]);

  // The back button belongs to the screen in front, also while a sheet waits behind it.
  useEffect(() => {
    if (!isOpen || !isInFront || isDismissed.current) return;
    const remove = registerSheetBackDismiss(() => {
      if (!isDismissible.current) return false;
      modalRef.current?.dismiss();
      return true;
    });
    unregister.current = remove;
    return remove;
  }, [isOpen, isInFront]);

  const onDismiss = () => {
    isDismissed.current = true;
    unregister.current?.();
    setModalKey(key => key + 1);
    onClose?.();
  };
  return {modalKey, modalRef, onDismiss};
}
