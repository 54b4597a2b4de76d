import { DeviceEventEmitter } from 'react-native';
import { phone } from '../../phone';

/** Reports at once and after each change. */
const addEventListener = (tell: (state: { isConnected: boolean }) => void) => {
  const report = () => tell({ isConnected: phone.isOnline });
  report();
  const subscription = DeviceEventEmitter.addListener('connection', report);
  return () => subscription.remove();
};

export default { addEventListener, configure: () => {} };
