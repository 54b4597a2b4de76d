import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { Confirmation } from './ConfirmRequest';

/** Confirms an extension. */
export const ExtendOloSucess = () => (
  <Confirmation
    desc={getText('extendSucessDes')}
    img_path={Images.images.Resume_Success}
    {...useParams('ExtendOloSuccess')}
  />
);
