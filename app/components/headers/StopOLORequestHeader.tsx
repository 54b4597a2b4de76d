import { getText } from '@/core/texts';
import { isEmpty, prefixZero, setDuration } from '@/core/utils';
import { Banner } from './Banner';

interface Props {
  requestId?: string | number;
  numOfChannel?: number;
  storeId?: string;
  /** Minutes; shown where the banner names no store. */
  duration?: number | '';
  /** Of an inventory request. */
  numOfItems?: number;
  numOfProducts?: number;
  /** The request is one for help. */
  isHelp?: boolean;
}

/** The banner that names a request, on top of its card or sheet. */
export const StopOLORequestHeader = ({
  requestId,
  numOfChannel,
  storeId,
  duration,
  numOfItems,
  numOfProducts,
  isHelp = false,
}: Props) => {
  const names = [
    isHelp && `${getText('module')} ${getText('olo')}`,
    !isEmpty(requestId) && `${getText('requestId')} ${requestId}`,
    numOfChannel !== undefined && `${getText('numOfChannel')} ${prefixZero(numOfChannel)}`,
  ];
  const facts = [
    storeId
      ? `${getText('storeId')}${storeId}`
      : !!duration && `${getText('Duration')} : ${setDuration(duration)} ${getText('mins')}`,
    (numOfItems !== undefined || numOfProducts !== undefined) &&
      `${getText('items')} : ${prefixZero(numOfItems)} ${getText('products')} : ${numOfProducts === undefined ? '-' : prefixZero(numOfProducts)}`,
  ];
  return <Banner titles={names} facts={facts} isAlone={!!storeId} />;
};
