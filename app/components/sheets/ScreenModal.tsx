import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { isIOS } from '@/core/constants/shared';
import { onHardwareBack } from '@/platform/hardwareBack';
import { useLatest } from '../useBackButton';

interface Props extends Omit<ModalProps, 'onRequestClose'> {
  onClose: () => void;
}

/** A modal that is part of a screen. Another screen, such as one of a push message, hides it. */
export const ScreenModal = ({ visible = true, onClose, ...modal }: Props) => {
  const isShown = useIsFocused() && visible;
  const close = useLatest(onClose);
  // In browsers, going back would leave the screen below the modal.
  useEffect(() => (isShown ? onHardwareBack(close) : undefined), [isShown, close]);
  // While a modal fades out, iPhones can't open or close a sheet, and none after it either.
  const animation = isIOS ? 'none' : modal.animationType;
  return <Modal {...modal} animationType={animation} visible={isShown} onRequestClose={close} />;
};
