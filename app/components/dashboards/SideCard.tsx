import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Card } from '@/components/Card';
import { Guard } from '@/components/Guard';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty, wp } from '@/core/utils';
import { CardTitle } from './CardTitle';
import { Reason, type Shown } from './FiguresCard';
import { Syncing } from './Syncing';

interface Props<T> extends Shown<T> {
  title: string;
  /** Opens the full dashboard. */
  onOpen: () => void;
  /** Rendered only if there is data. */
  children: ReactElement;
}

/** A card of the old home, in a row that scrolls sideways. */
export const SideCard = <T,>({ request, data, title, onOpen, children }: Props<T>) => (
  <Card style={styles.card}>
    {request.isLoading ? (
      <Syncing />
    ) : (
      <>
        <CardTitle
          title={title}
          aside={
            <IconButton
              testID="onRightArrowIconTestId"
              name={title}
              icon={Images.images.sales.bgRightIcon}
              size={28}
              onPress={onOpen}
            />
          }
        />
        {isEmpty(data) ? (
          <Reason request={request} emptyText={getText('noDataForDate')} />
        ) : (
          <Guard>{children}</Guard>
        )}
      </>
    )}
  </Card>
);

const styles = StyleSheet.create({
  card: { width: wp(80), minHeight: wp(60), marginVertical: 4 },
});
