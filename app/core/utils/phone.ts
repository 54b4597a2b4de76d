import { Linking, Platform } from 'react-native';

/** Opens the dialer on an Indian number; fails with a reason when it does not open. */
export const openPhoneDialer = async (phone: string | number | null | undefined) => {
  if (!phone) throw new Error('Phone no is nor valid');
  // iPhones take an address with a blank for a file.
  const scheme = Platform.OS === 'ios' ? 'tel:' : 'tel: ';
  const opened = await Linking.openURL(`${scheme}+91${phone}`).catch(() => false);
  // A browser reports nothing when it has handed the address on.
  if (opened === false) throw new Error('Error opening url');
  return 'Success';
};
