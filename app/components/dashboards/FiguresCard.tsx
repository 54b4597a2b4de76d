import { type ReactElement, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Guard } from '@/components/Guard';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';

/** The part of an answer that something shows, and how its request went. */
export interface Shown<T> {
  request: Pick<Requested<unknown>, 'isLoading' | 'error' | 'reload'>;
  data: T | null | undefined;
}

interface Props<T> extends Shown<T> {
  /** Why there is nothing, where the server gives no reason. */
  emptyText?: string;
  /** In place of the server's reason. */
  errorText?: string;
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

type ReasonProps = Pick<Props<unknown>, 'emptyText' | 'errorText'> & {
  request: Pick<Requested<unknown>, 'error' | 'reload'>;
};

/** Why there are no figures, and a way to ask for them again. */
export const Reason = ({
  request: { error, reload },
  emptyText = getText('unableToFetch'),
  errorText = error.error || emptyText,
}: ReasonProps) => (
  <View style={styles.nothing}>
    <CText
      look="message"
      textMessage={isEmpty(error) ? emptyText : errorText}
      style={styles.reason}
    />
    <OloHWButton testID="retryBtn" label={getText('refresh')} onPress={reload} />
  </View>
);

/** The white card that figures stand in; a loader until they are there, or why there are none. */
export const FiguresCard = <T,>({
  request,
  data,
  emptyText,
  errorText,
  nothing = <Reason {...{ request, emptyText, errorText }} />,
  loaderID,
  loader = <Loader testID={loaderID} />,
  style,
  children,
}: Props<T>) => {
  const { isLoading } = request;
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
        nothing
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  nothing: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, minHeight: 120 },
  reason: { textAlign: 'center' },
});
