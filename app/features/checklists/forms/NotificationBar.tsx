import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { useJump } from '@/components/useJump';
import { watchLocation } from '@/core/location';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { getPosition, type Position } from '@/platform/geolocation';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Filling } from '../filling';
import { getDistance } from '../geofence';
import { createLocationRecord, updateLocationDetailsForChecklist } from '../state';

interface Props {
  filling: Filling;
  /** Why the form can't be submitted. Takes precedence. */
  message?: string;
  /** Checks the position again for each submission. */
  isSubmitRequested: boolean;
}

/** Movements below this distance, in metres, are inaccuracies. */
const NOISE = 10;

/** The phone's position, and a function that updates it. */
const usePlace = (isWanted: boolean) => {
  const [place, setPlace] = useState<Position>();
  const [isLocating, setLocating] = useState(false);

  const locate = useCallback(async () => {
    if (!isWanted) return;
    setLocating(true);
    // Without a new position the last result stays.
    await getPosition().then(setPlace, () => {});
    setLocating(false);
  }, [isWanted]);

  useEffect(() => {
    if (!isWanted) return;
    locate();
    return watchLocation((next) =>
      setPlace((held) => (held && getDistance(held, next) < NOISE ? held : next)),
    );
  }, [isWanted, locate]);

  return [place, isLocating, locate] as const;
};

/** Shows what is missing, or that the phone is too far from the store. */
export const NotificationBar = ({ filling, message, isSubmitRequested }: Props) => {
  const { storeId } = filling.target;
  const { ChecklistName } = filling.document.Header;
  const isFenceOn = useAppState((state) =>
    Boolean(state.appRating.appConfigDetails?.ChecklistGeofence),
  );
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const [place, isLocating, locate] = usePlace(isFenceOn);
  useEffect(() => {
    if (isSubmitRequested) locate();
  }, [isSubmitRequested, locate]);

  const ask = () =>
    place && updateLocationDetailsForChecklist(createLocationRecord(storeId, ChecklistName, place));
  const { data, answeredAt, isLoading } = useRequest(
    'ChecklistState',
    'geofenceDetails',
    isFenceOn && isConnected && place && ask,
    [storeId, ChecklistName],
    { again: [place] },
  );

  const isAway = isFenceOn && answeredAt !== undefined && !data.radiusSatisfied;
  useJump(isAway || Boolean(message));

  if (message) {
    return (
      <View role="alert" style={styles.bar}>
        <CText look="strong" color={colors.errorText} textMessage={message} />
      </View>
    );
  }
  if (!isAway) return null;
  const isRefreshing = isLocating || isLoading;
  return (
    <Touchable
      role={isRefreshing ? 'status' : 'button'}
      disabled={isRefreshing || !isConnected}
      onPress={locate}
      pressedStyle={null}
      style={styles.bar}
    >
      <CText look="body" color={colors.errorText}>
        {getText('youAreNotNearTheStore')}
        <CText style={styles.action}>
          {isRefreshing ? getText('refreshing') : getText('refreshQuestion')}
        </CText>
      </CText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: colors.mandatoryBgColor,
  },
  action: { fontFamily: fonts.families2.bold },
});
