import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { Confirmation } from './ConfirmRequest';

/** Tells that an extension was sent. */
export const ExtendOloSucess = () => (
  <Confirmation
    desc={getText('extendSucessDes')}
    img_path={Images.images.Resume_Success}
    {...useParams('ExtendOloSuccess')}
  />
);
