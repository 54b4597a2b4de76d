import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty, prefixZero, setDuration } from '@/core/utils';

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
      : duration && `${getText('Duration')} : ${setDuration(duration)} ${getText('mins')}`,
    (numOfItems !== undefined || numOfProducts !== undefined) &&
      `${getText('items')} : ${prefixZero(numOfItems)} ${getText('products')} : ${prefixZero(numOfProducts)}`,
  ];
  return (
    <View testID="requestHeader" style={[styles.banner, !!storeId && styles.closed]}>
      {names.map((text) =>
        text ? <CText key={text} look="subtitle" color={colors.white} textMessage={text} /> : null,
      )}
      {facts.map((text) =>
        text ? <CText key={text} look="body" color={colors.white} textMessage={text} /> : null,
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: 4,
    padding: 12,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.themeColor,
  },
  closed: { borderRadius: 10 },
});
