import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export type { AlertButton } from 'react-native';

export const showAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => Alert.alert(title, message, buttons, options);

/** The system draws its own dialogs. */
export const AlertHost = () => null;
