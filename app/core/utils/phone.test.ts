import { Linking } from 'react-native';
import { openPhoneDialer } from './phone';

const openURL = jest.spyOn(Linking, 'openURL');

test('dials an Indian number', async () => {
  openURL.mockResolvedValue(true);
  await expect(openPhoneDialer('9800000001')).resolves.toBe('Success');
  expect(openURL).toHaveBeenCalledWith('tel: +919800000001');
});

test('says why it did not dial', async () => {
  openURL.mockClear();
  await expect(openPhoneDialer('')).rejects.toThrow('Phone no is nor valid');
  expect(openURL).not.toHaveBeenCalled();

  openURL.mockResolvedValueOnce(false).mockRejectedValueOnce(new Error('no dialer'));
  await expect(openPhoneDialer('98')).rejects.toThrow('Error opening url');
  await expect(openPhoneDialer('98')).rejects.toThrow('Error opening url');
});
