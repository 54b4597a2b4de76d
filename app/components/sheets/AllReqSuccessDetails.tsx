import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { OLO_CHANNEL_NAMES } from '@/core/constants';
import { isIOS } from '@/core/constants/shared';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Channel {
  channelType: string;
}

interface CardProps {
  testID?: string;
  firstText?: string;
  firstValue?: string;
  secondText?: string;
  thirdText?: string;
  isShowBottomDetails?: boolean;
}

type Props = CardProps &
  (
    | { isFromOlo?: false; secondValue?: string; thirdValue?: string }
    | { isFromOlo: true; secondValue?: Channel[] | null; thirdValue?: number | null }
  );

export const getChannelNameList = (channels?: Channel[] | null) =>
  channels?.map(({ channelType }) => OLO_CHANNEL_NAMES[channelType]).join(', ') ?? 'NA';

/** "1 hr 30 mins" for 90 minutes, "2 hr" for 120, "" for none. */
export const formatDuration = (duration?: number | null) => {
  const hours = Math.floor((duration ?? 0) / 60);
  const minutes = (duration ?? 0) % 60;
  return [hours && `${hours} hr`, minutes && `${minutes} mins`].filter(Boolean).join(' ');
};

const Pair = (props: {
  label?: string;
  value?: string;
  labelID: string;
  valueID: string;
  lines?: number;
}) => (
  <>
    <CText look="label" testID={props.labelID} textMessage={props.label} numberOfLines={1} />
    <CText
      look="value"
      testID={props.valueID}
      textMessage={props.value}
      numberOfLines={props.lines ?? 1}
      style={styles.value}
    />
  </>
);

/** The details on a success sheet: one value in the first row, two in the second. */
export const AllReqSuccessDetails = ({
  testID = 'reqSuccessDetails',
  firstText,
  firstValue,
  secondText,
  thirdText,
  isShowBottomDetails = true,
  ...values
}: Props) => {
  const [secondValue, thirdValue] = values.isFromOlo
    ? [getChannelNameList(values.secondValue), formatDuration(values.thirdValue)]
    : [values.secondValue, values.thirdValue];

  return (
    <View testID={testID} style={styles.card}>
      <Pair label={firstText} value={firstValue} labelID="storeIdTitle" valueID="storeDetail" />
      {isShowBottomDetails ? (
        <View style={styles.row}>
          <View style={styles.left}>
            <Pair
              label={secondText}
              value={secondValue}
              labelID="channelTitle"
              valueID="channelNameText"
              lines={2}
            />
          </View>
          <View style={styles.right}>
            <Pair
              label={thirdText}
              value={thirdValue}
              labelID="durationTitle"
              valueID="durationValueText"
            />
          </View>
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    width: '90%',
    minHeight: 50,
    padding: 15,
    borderRadius: 10,
    backgroundColor: colors.aliceBlue,
  },
  row: { flexDirection: 'row', alignItems: 'baseline', marginTop: fontScaling(20) },
  left: { flex: 1.5 },
  right: { flex: 1, marginLeft: 10 },
  value: {
    lineHeight: isIOS ? 22 : 24,
  },
});
