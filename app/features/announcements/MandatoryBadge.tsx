import { Pill } from '@/components/Pill';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Announcement } from './records';

export const MandatoryBadge = ({ message }: Pick<Announcement, 'message'>) =>
  message?.isMandatory ? (
    <Pill
      testID="mandBadge"
      text={getText('mandatory')}
      color={colors.red}
      background={colors.dawnPink}
    />
  ) : null;
