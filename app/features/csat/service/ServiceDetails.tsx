import { useState } from 'react';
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
import { OrderTypes } from './OrderTypes';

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
  return <ByOrderType request={ratings} title={getText('bySubcategory')} isOverallFirst />;
};

const BottomRatedStores = ({ code }: Props) => {
  const stores = useFigures(
    'bottomStoresData',
    (...about) => fetchBottomRatedStores(code, ...about),
    [code],
  );
  return (
    <Titled title={getText('bottomStores')}>
      <RatedTable
        request={stores}
        heading={getText('store')}
        getName={({ storeName }) => storeName}
      />
    </Titled>
  );
};

/** The ratings of the service, for one order type at a time. */
export const ServiceDetails = ({
  onChangeOrderType,
}: {
  onChangeOrderType: (type: OrderType) => void;
}) => {
  const [selected, setSelected] = useState<OrderType>(ORDER_TYPES[0]);
  const isBusy = useAppState(isServiceLoading);
  const { code } = selected;
  const select = (type: OrderType) => {
    if (isBusy || type === selected) return;
    setSelected(type);
    onChangeOrderType(type);
  };
  return (
    <>
      <OrderTypes selected={selected} onSelect={select} />
      <BySubcategory key={code} code={code} />
      <DeliveryTag type={selected} />
      <BottomRatedStores code={code} />
    </>
  );
};
