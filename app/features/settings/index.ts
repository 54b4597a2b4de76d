import type { Feature } from '@/core/feature';
import { userSettingMenu } from './state';
import { userSettingMenuSaga } from './workflows';

export const settings: Feature = {
  slices: [userSettingMenu],
  watchers: [userSettingMenuSaga],
  screens: {
    Setting: { load: () => require('./Setting').Setting },
    SignOut: { load: () => require('./SignOut').SignOut, as: 'sheet' },
    ChangePassword: { load: () => require('./ChangePassword').ChangePassword },
    DeleteAccount: { load: () => require('./DeleteAccount').DeleteAccount, as: 'sheet' },
  },
};
