import { IconButton } from '@/components/buttons/IconButton';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

/** Reloads figures. Placed beside the time of the last update. */
export const RefreshButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    testID="refreshButtonTestId"
    name={getText('refresh')}
    icon={Images.images.sales.refresh}
    size={24}
    tint={colors.themeColor}
    onPress={onPress}
    style={{ marginRight: -10 }}
  />
);
