import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { watchLocation } from '@/core/location';
import { getLoggedInEmpId, getUserType } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { getDistance } from '@/core/utils/distance';
import { getPosition, type Position } from '@/platform/geolocation';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getToday } from '../rules';
import { updateLocationDetailsForChecklist } from '../state';

interface Props {
  checklistName: string;
  /** The store that the checklist is filled for. */
  locationCode: string;
  /** What keeps the form from being submitted; it comes first. */
  message?: string;
  /** Each submission tells the place anew. */
  isSubmitRequested?: boolean;
}

/** Metres that a phone may seem to move while it lies still. */
const NOISE = 10;

/** The phone's place while it is wanted, and a way to have it told once more. */
const usePlace = (isWanted: boolean) => {
  const [place, setPlace] = useState<Position>();
  const [isLocating, setLocating] = useState(false);

  const locate = useCallback(async () => {
    if (!isWanted) return;
    setLocating(true);
    // Without a position the last verdict stands.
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

/** Above a form: what is missing in it, or that the phone is not near the store. */
export const NotificationBar = ({
  checklistName,
  locationCode,
  message,
  isSubmitRequested = false,
}: Props) => {
  const isFenceOn = useAppState((state) =>
    Boolean(state.appRating.appConfigDetails?.ChecklistGeofence),
  );
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const [place, isLocating, locate] = usePlace(isFenceOn);
  useEffect(() => {
    if (isSubmitRequested) locate();
  }, [isSubmitRequested, locate]);

  const ask = () =>
    place &&
    updateLocationDetailsForChecklist({
      storeId: locationCode,
      empId: getLoggedInEmpId() ?? '',
      checklistName,
      role: getUserType() ?? '',
      date: getToday(),
      taskLocationLatitude: place.latitude,
      taskLocationLongitude: place.longitude,
    });
  const { data, answeredAt, isLoading } = useRequest(
    'ChecklistState',
    'geofenceDetails',
    isFenceOn && isConnected && place && ask,
    [locationCode, checklistName],
    { again: [place] },
  );

  if (message) {
    return (
      <View role="alert" style={styles.bar}>
        <CText look="strong" color={colors.errorText} textMessage={message} />
      </View>
    );
  }
  if (!isFenceOn || answeredAt === undefined || data.radiusSatisfied) return null;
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
        <CText style={styles.action}>{isRefreshing ? getText('refreshing') : 'Refresh?'}</CText>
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
