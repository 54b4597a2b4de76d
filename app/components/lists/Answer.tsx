import { type ReactElement, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import { NoDataAvailable } from './NoDataAvailable';

export interface InPlace {
  /** What stands there when the server has nothing. */
  emptyText?: string;
  /** In place of what the server says about an error. */
  errorText?: string;
  /** In place of the usual loader. */
  loader?: ReactElement | null;
  /** In place of the usual words about an error or emptiness. */
  failure?: ReactElement | null;
}

interface NothingProps extends InPlace {
  request: Pick<Requested<unknown>, 'isLoading' | 'error' | 'reload'>;
}

export const Loader = ({ testID = 'loader-component' }) => (
  <ActivityIndicator testID={testID} size="large" color={colors.themeColor} style={styles.place} />
);

/** In place of what is not there: it is on its way, it didn't come, or there is none. */
export const Nothing = ({ request, loader = <Loader />, failure, ...texts }: NothingProps) => {
  const { isLoading, error, reload } = request;
  const { emptyText, errorText } = texts;
  if (isLoading) return loader;
  if (failure !== undefined) return failure;
  if (isEmpty(error)) return <NoDataAvailable message={emptyText} />;
  return (
    <View style={styles.place}>
      <NoDataAvailable message={errorText || error.error || getText('unableToFetch')} />
      <OloHWButton testID="retryBtn" label={getText('refresh')} onPress={reload} />
    </View>
  );
};

interface Props<T> extends InPlace {
  request: Requested<T>;
  /** Tells an answer that holds nothing to show; an empty record or list does so by itself. */
  isNothing?: (data: NonNullable<T>) => boolean;
  /** Keeps an answer that it has shown while it is asked for anew, such as below a form. */
  stays?: boolean;
  children: (data: NonNullable<T>) => ReactElement | null;
}

/** Draws what a request has answered, and a loader, an error with a way on, or "no data" until then. */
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
  // In the middle of a screen, or of a list that is empty.
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', minHeight: 120 },
});
