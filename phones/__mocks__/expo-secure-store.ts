import { phone } from '../phone';

export const getItemAsync = async (key: string) => phone.keychain.get(key) ?? null;
export const setItemAsync = async (key: string, value: string) => {
  phone.keychain.set(key, value);
};
