import { fonts, Images } from '@/core/theme';
import { fetchAhead } from '@/platform/fetchAhead';

const { interRegular, interMedium, interSemiBold } = fonts.families;

/**
 * What tells people that the connection has gone must be there before it goes, and so must the
 * arrows that lead back.
 */
export const fetchNotices = () =>
  fetchAhead(
    [
      Images.images.back_arrow,
      Images.images.arrow.backArrowGrey,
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
