import { type ReactElement, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Guard } from '@/components/Guard';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';

/** The part of an answer that something shows, and how its request went. */
export interface Shown<T> {
  request: Pick<Requested<unknown>, 'isLoading' | 'error'>;
  data: T | null | undefined;
}

interface Props<T> extends Shown<T> {
  /** Why there is nothing, where the server gives no reason. */
  emptyText?: string;
  /** In place of the reason, such as with a way on. */
  nothing?: ReactElement;
  /** In place of the usual loader. */
  loader?: ReactElement;
  /** Test identifier of the usual one. */
  loaderID?: string;
  style?: StyleProp<ViewStyle>;
  children: (data: T) => ReactElement;
}

const Figures = <T,>({ data, draw }: { data: T; draw: (data: T) => ReactElement }) => draw(data);

/** Why there are no figures. */
export const Reason = ({ text }: { text: string }) => (
  <View style={styles.nothing}>
    <CText look="message" textMessage={text} style={styles.reason} />
  </View>
);

/** The white card that figures stand in; a loader until they are there, or why there are none. */
export const FiguresCard = <T,>({
  request: { isLoading, error },
  data,
  emptyText = getText('unableToFetch'),
  nothing,
  loaderID,
  loader = <Loader testID={loaderID} />,
  style,
  children,
}: Props<T>) => {
  // What stands below must not jump while the figures are asked for anew.
  const height = useRef(0);
  const isShown = !isLoading && !isEmpty(data);
  return (
    <Card
      style={[style, isLoading && { minHeight: height.current }]}
      onLayout={({ nativeEvent }) => {
        if (isShown) height.current = nativeEvent.layout.height;
      }}
    >
      {isShown ? (
        <Guard>
          <Figures data={data as T} draw={children} />
        </Guard>
      ) : isLoading ? (
        loader
      ) : (
        (nothing ?? <Reason text={error.error || emptyText} />)
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  nothing: { flexGrow: 1, justifyContent: 'center', minHeight: 120 },
  reason: { textAlign: 'center' },
});
