import { fonts, Images } from '@/core/theme';
import { fetchAhead } from '@/platform/fetchAhead';

const { interRegular, interMedium, interSemiBold } = fonts.families;

/**
 * Loads the pictures of the offline message and the back arrows in advance: they are needed without
 * a connection.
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
