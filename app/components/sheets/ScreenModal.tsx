import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { isIOS } from '@/core/constants/shared';
import { onHardwareBack } from '@/platform/hardwareBack';
import { useLatest } from '../useBackButton';

interface Props extends Omit<ModalProps, 'onRequestClose'> {
  onClose: () => void;
}

/** Time for a sheet to disappear. */
const CLOSING_MS = 300;

/**
 * Closes a modal after the one above it. Closed together, the lower one would stay on iPhones,
 * invisible, and block all taps.
 */
export const closeBelow = (close: () => void) => {
  if (isIOS) setTimeout(close, CLOSING_MS);
  else close();
};

/** False until the screen above has gone: before that, iPhones can't open a modal. */
const useOnTop = () => {
  const isFocused = useIsFocused();
  const [wasCovered, setCovered] = useState(false);
  useEffect(() => {
    if (!isIOS) return;
    if (!isFocused) return setCovered(true);
    const timer = setTimeout(() => setCovered(false), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);
  return isFocused && !wasCovered;
};

/** A modal that is part of a screen. Another screen, such as one of a push message, hides it. */
export const ScreenModal = ({ visible = true, onClose, ...modal }: Props) => {
  const isShown = useOnTop() && visible;
  const close = useLatest(onClose);
  // In browsers, going back would leave the screen below the modal.
  useEffect(() => (isShown ? onHardwareBack(close) : undefined), [isShown, close]);
  // While a modal fades out, iPhones can't open or close a sheet, and none after it either.
  const animation = isIOS ? 'none' : modal.animationType;
  return <Modal {...modal} animationType={animation} visible={isShown} onRequestClose={close} />;
};
