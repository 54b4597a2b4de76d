import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export type { AlertButton } from 'react-native';

export const showAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => Alert.alert(title, message, buttons, options);

/** Not needed: phones have native dialogs. */
export const AlertHost = () => null;
