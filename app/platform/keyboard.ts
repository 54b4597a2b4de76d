import { Keyboard } from 'react-native';

/** Not needed: phones scroll to the focused input. */
export const keepFocusInSight = () => {};

/** Phones leave the keyboard open when another screen opens, and it would hide a sheet. */
export const closeKeyboard = () => Keyboard.dismiss();
