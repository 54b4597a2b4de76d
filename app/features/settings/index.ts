/*
 * Registers the settings with the app: their slice, their saga and four screens, two of them as
 * sheets. The screens come through a dynamic import, apart from the state.
 */
import type { Feature } from '@/core/feature';
import { lazyViews } from '@/core/views';
import { userSettingMenu } from './state';
import { userSettingMenuSaga } from './workflows';

const views = lazyViews(() => import('./views'));

export const settings: Feature = {
  slices: [userSettingMenu],
  watchers: [userSettingMenuSaga],
  screens: {
    Setting: { component: views.Setting },
    SignOut: { component: views.SignOut, as: 'sheet' },
    ChangePassword: { component: views.ChangePassword },
    DeleteAccount: { component: views.DeleteAccount, as: 'sheet' },
  },
};
