import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { GroupTabs } from '@/components/dashboards/GroupTabs';
import { Titled } from '@/components/dashboards/Titled';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { ORDER_TYPES, type OrderType } from '../filters';
import { ByOrderType } from '../orders/ByOrderType';
import { RatedTable } from '../RatedTable';
import {
  type Answers,
  fetchBottomRatedStores,
  fetchServiceKpiDetails,
  isServiceLoading,
} from '../state';
import { useFigures } from '../useFigures';
import { DeliveryTag } from './DeliveryTag';

const FIELDS = {
  D: 'serviceKpiDataForDelivery',
  I: 'serviceKpiDataForDineIn',
  C: 'serviceKpiDataForTakeAway',
} as const satisfies Record<OrderType['code'], keyof Answers>;

interface Props {
  code: OrderType['code'];
}

const BySubcategory = ({ code }: Props) => {
  const ratings = useFigures(FIELDS[code], (...about) =>
    fetchServiceKpiDetails(false, code, ...about),
  );
  return <ByOrderType request={ratings} title="BY SUBCATEGORY" isOverallFirst />;
};

const BottomRatedStores = ({ code }: Props) => {
  const stores = useFigures(
    'bottomStoresData',
    (...about) => fetchBottomRatedStores(code, ...about),
    [code],
  );
  return (
    <Titled title="BOTTOM RATED STORES">
      <RatedTable request={stores} heading="Store" getName={({ storeName }) => storeName} />
    </Titled>
  );
};

/** What customers think of the service, for one order type at a time. */
export const ServiceDetails = ({
  onChangeOrderType,
}: {
  onChangeOrderType: (type: OrderType) => void;
}) => {
  const [selected, setSelected] = useState(0);
  const isBusy = useAppState(isServiceLoading);
  const { code } = ORDER_TYPES[selected];
  const select = (index: number) => {
    if (isBusy || index === selected) return;
    setSelected(index);
    onChangeOrderType(ORDER_TYPES[index]);
  };
  return (
    <>
      <View style={styles.types}>
        <CText look="label" textMessage={getText('selectOrderType')} />
        <GroupTabs
          names={ORDER_TYPES.map(({ title }) => title)}
          selected={selected}
          onSelect={select}
        />
      </View>
      <BySubcategory key={code} code={code} />
      <DeliveryTag type={ORDER_TYPES[selected]} />
      <BottomRatedStores code={code} />
    </>
  );
};

const styles = StyleSheet.create({ types: { gap: 6 } });
