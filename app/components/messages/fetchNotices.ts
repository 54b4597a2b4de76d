import { fonts, Images } from '@/core/theme';
import { fetchAhead } from '@/platform/fetchAhead';

const { interRegular, interMedium, interSemiBold } = fonts.families;

/** What tells people that the connection has gone must be there before it goes. */
export const fetchNotices = () =>
  fetchAhead(
    [
      Images.images.requestFail,
      Images.images.hoc.close,
      Images.images.loginIcon.errorIcon,
      Images.olo_revamp.noSignal,
      Images.olo_revamp.refreshErrorIcon,
      Images.rainMode.infoIcon,
      Images.storeBeat.noData,
    ],
    [interRegular, interMedium, interSemiBold],
  );
