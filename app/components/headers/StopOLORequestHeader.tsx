import { getText } from '@/core/texts';
import { isEmpty, prefixZero, setDuration } from '@/core/utils';
import { Banner } from './Banner';

interface Props {
  requestId?: string | number;
  numOfChannel?: number;
  storeId?: string;
  /** In minutes. Shown if the banner has no store. */
  duration?: number | '';
  /** For inventory requests. */
  numOfItems?: number;
  numOfProducts?: number;
  /** For requests to the help center. */
  isHelp?: boolean;
}

/** The banner of a request, at the top of its card or sheet. */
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
