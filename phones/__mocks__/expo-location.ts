import { DeviceEventEmitter } from 'react-native';
import { phone } from '../phone';

export const Accuracy = { High: 4, Highest: 5 };

/** Android asks a second time after a refusal, iOS doesn't. */
const canAsk = () => phone.location.refusals < (phone.system === 'android' ? 2 : 1);

const getAnswer = () => {
  const { status, isPrecise } = phone.location;
  return {
    status,
    canAskAgain: canAsk(),
    granted: status === 'granted',
    ...(phone.system === 'android'
      ? { android: { accuracy: isPrecise ? 'fine' : 'coarse' } }
      : { ios: { accuracy: isPrecise ? 'full' : 'reduced' } }),
  };
};

export const getForegroundPermissionsAsync = async () => getAnswer();

export const requestForegroundPermissionsAsync = async () => {
  const { location } = phone;
  if (location.status !== 'granted' && canAsk()) {
    location.status = location.allows ? 'granted' : 'denied';
    if (!location.allows) location.refusals += 1;
  }
  return getAnswer();
};

export const hasServicesEnabledAsync = async () => phone.location.isOn;

export const enableNetworkProviderAsync = async () => {
  const { location } = phone;
  if (phone.system !== 'android' || (location.isOn && location.hasNetwork)) return;
  location.suggestions += 1;
  if (!location.allows) throw new Error('Location request failed due to unsatisfied settings');
  location.isOn = location.hasNetwork = true;
};

const locate = () => {
  const { status, isOn, position } = phone.location;
  if (status !== 'granted') throw new Error('Not authorized to use location services');
  if (!isOn) throw new Error('Current location is unavailable');
  return { coords: position };
};

export const getLastKnownPositionAsync = async () => null;
export const getCurrentPositionAsync = async () => locate();

type Tell = (position: ReturnType<typeof locate>) => void;
export const watchPositionAsync = async (
  { mayShowUserSettingsDialog = true }: { mayShowUserSettingsDialog?: boolean },
  tell: Tell,
) => {
  if (mayShowUserSettingsDialog) await enableNetworkProviderAsync();
  tell(locate());
  return DeviceEventEmitter.addListener('position', () => tell(locate()));
};
