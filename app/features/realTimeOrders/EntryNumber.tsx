import { CText } from '@/components/CText';
import { colors } from '@/core/theme';

interface Props {
  name: string;
  value?: string | number | null;
}

/** The number of an order or a concern. */
export const EntryNumber = ({ name, value }: Props) => (
  <CText look="label">
    {`${name} `}
    <CText look="strong" color={colors.black} textMessage={value} numberOfLines={0} />
  </CText>
);
