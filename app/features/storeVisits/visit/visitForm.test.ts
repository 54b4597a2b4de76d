import { provideStore } from '@/core/store';
import { openDraft } from '@/state/drafts';
import { configureStore } from '@/state/store';
import { setOpenVisit, storeBeat } from '../state';
import { takeNewPhotos, toForm } from './visitForm';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));

afterEach(() => {
  jest.restoreAllMocks();
});

test('a list of photos that was changed here follows what another phone adds and removes', () => {
  const { store } = configureStore([{ slices: [storeBeat] }]);
  provideStore(() => store);
  const [first, second, third] = ['1', '2', '3'].map((url) => ({ url, fileType: 'JPG' }));
  const open = (...attachments: object[]) => openDraft('visit 7', toForm({ attachments }));
  const form = open(first, second);
  form.set('attachments', [first]);
  takeNewPhotos(form);
  const later = open(first, second, third);
  takeNewPhotos(later);
  expect(later.get('attachments')).toEqual([first, third]);
  store.dispatch(setOpenVisit({ attachments: [third] }));
  takeNewPhotos(open(third));
  expect(later.get('attachments')).toEqual([third]);
});
