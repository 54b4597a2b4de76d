import { type ReactElement, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { getReason } from '@/network/refusals';
import type { Requested } from '@/state/useRequest';
import { NoDataAvailable } from './NoDataAvailable';

export interface InPlace {
  /** Shown if the server has no data. */
  emptyText?: string;
  /** Replaces the server's error message. */
  errorText?: string;
  /** Replaces the default loader. */
  loader?: ReactElement | null;
  /** Replaces the default message about an error or missing data. */
  failure?: ReactElement | null;
}

interface NothingProps extends InPlace {
  request: Pick<Requested<unknown>, 'isLoading' | 'isPartial' | 'error' | 'reload'>;
}

export const Loader = ({ testID = 'loader-component' }) => (
  <ActivityIndicator testID={testID} size="large" color={colors.themeColor} style={styles.place} />
);

/** Shows the loader, the error or "no data". */
export const Nothing = ({ request, loader = <Loader />, failure, ...texts }: NothingProps) => {
  const { isLoading, isPartial, error, reload } = request;
  const { emptyText, errorText } = texts;
  if (isLoading || (isPartial && isEmpty(error))) return loader;
  if (failure !== undefined) return failure;
  if (isEmpty(error)) return <NoDataAvailable message={emptyText} />;
  return (
    <View style={styles.place}>
      <NoDataAvailable message={errorText || getReason(error) || getText('unableToFetch')} />
      <OloHWButton testID="retryBtn" label={getText('refresh')} onPress={reload} />
    </View>
  );
};

interface Props<T> extends InPlace {
  request: Requested<T>;
  /** Tells whether an answer has nothing to show. By default that is an empty record or list. */
  isNothing?: (data: NonNullable<T>) => boolean;
  /** Keeps showing the old answer during a refresh, such as below a form. */
  stays?: boolean;
  children: (data: NonNullable<T>) => ReactElement | null;
}

/** Renders the answer to a request; until then a loader, an error with a retry, or "no data". */
export const Answer = <T,>({
  request,
  isNothing = isEmpty,
  stays = false,
  children,
  ...inPlace
}: Props<T>) => {
  const { data, isLoading, error } = request;
  const isThere = data !== null && data !== undefined && !isNothing(data);
  const isNew = !isLoading && isEmpty(error);
  const isShown = useRef(false);
  isShown.current = isThere && (isNew || (stays && isShown.current));
  return isThere && isShown.current ? children(data) : <Nothing request={request} {...inPlace} />;
};

const styles = StyleSheet.create({
  // Centred in a screen or in an empty list.
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', minHeight: 120 },
});
