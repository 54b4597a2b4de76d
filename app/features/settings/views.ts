export { ChangePassword } from './ChangePassword';
export { DeleteAccount } from './DeleteAccount';
export { Setting } from './Setting';
export { SignOut } from './SignOut';
