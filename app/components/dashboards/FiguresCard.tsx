import { type ReactElement, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Guard } from '@/components/Guard';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { getReason } from '@/network/refusals';
import type { Requested } from '@/state/useRequest';

/** A part of an answer, with the state of its request. */
export interface Shown<T> {
  request: Pick<Requested<unknown>, 'isLoading' | 'error' | 'reload'>;
  data: T | null | undefined;
}

interface Props<T> extends Shown<T> {
  /** Shown if there is no data and the server gives no reason. */
  emptyText?: string;
  /** Replaces the server's error message. */
  errorText?: string;
  /** Replaces the message, such as with a button. */
  nothing?: ReactElement;
  /** Replaces the default loader. */
  loader?: ReactElement;
  /** Test identifier of the default loader. */
  loaderID?: string;
  style?: StyleProp<ViewStyle>;
  children: (data: T) => ReactElement;
}

const Figures = <T,>({ data, draw }: { data: T; draw: (data: T) => ReactElement }) => draw(data);

type ReasonProps = Pick<Props<unknown>, 'emptyText' | 'errorText'> & {
  request: Pick<Requested<unknown>, 'error' | 'reload'>;
};

/** Tells why there are no figures, with a retry. */
export const Reason = ({
  request: { error, reload },
  emptyText = getText('unableToFetch'),
  errorText = getReason(error) || emptyText,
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

/** A white card that shows figures, a loader or an error. */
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
  // Keeps the height during a refresh, so that the cards below don't jump.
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
