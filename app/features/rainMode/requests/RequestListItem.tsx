import type { ReactNode } from 'react';
import type { IconLineProps } from '@/components/requests/IconLine';
import { RequestCard } from '@/components/requests/RequestCard';
import { NAVIGATION, navigate } from '@/core/navigation';
import { colors, Images } from '@/core/theme';
import { getExtensionFacts, useStatusText } from '../facts';
import type { RainModeRequest } from '../records';
import { getRestrictionTypesAsString, getStoreText } from '../texts';

const { layers, detailIcon, location, timerYellowIcon, endedIcon, timerIcon } = Images.rainMode;

const LOOKS: Record<string, Pick<IconLineProps, 'icon' | 'color'>> = {
  ACTIVE: { icon: Images.taskmanager.greenTick, color: colors.green },
  PENDING: { icon: timerYellowIcon, color: colors.statusYellow },
  CLOSED: { icon: endedIcon, color: colors.greyTextColor },
};
const UNKNOWN = { icon: timerIcon, color: colors.inProcessingTextColor };

interface Props {
  request: RainModeRequest;
  /** The buttons. */
  children: ReactNode;
}

export const RequestListItem = ({ request, children }: Props) => {
  const { requestStatus, restrictions, sender, storeDetails } = request;
  const status = useStatusText(request);
  return (
    <RequestCard
      title={getStoreText(request)}
      lines={[
        {
          testID: 'requestStatus',
          look: 'strong',
          text: status,
          ...(LOOKS[requestStatus?.generalStatus ?? ''] ?? UNKNOWN),
        },
        { icon: layers, text: getRestrictionTypesAsString(restrictions) || '-' },
        { icon: detailIcon, text: `By ${sender?.role ?? ''}- ${sender?.name ?? ''}` },
        { icon: location, text: storeDetails || '-' },
      ]}
      details={getExtensionFacts(request)}
      onPress={() => navigate(NAVIGATION.VIEWREQUEST, { requestedData: request })}
    >
      {children}
    </RequestCard>
  );
};
