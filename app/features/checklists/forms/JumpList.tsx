import {
  createContext,
  type ReactElement,
  type Ref,
  use,
  useCallback,
  useImperativeHandle,
  useRef,
} from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';

const RETRY_MS = 100;

export interface JumpControl {
  /** Scrolls to a row, even if it isn't rendered yet. */
  jump: (index: number) => void;
}

interface Props<Row> extends Omit<FlatListProps<Row>, 'renderItem' | 'ListHeaderComponent'> {
  /** Shown above the rows and scrolls with them. */
  header?: ReactElement;
  ref?: Ref<JumpControl>;
  renderRow: (row: Row) => ReactElement | null;
}

const HoldContext = createContext((_: boolean) => {});

/** Holds the surrounding list still, for a row in which people draw. */
export const useHold = () => use(HoldContext);

/** A long list that can scroll to any row. */
export const JumpList = <Row,>({ ref, header, renderRow, ...props }: Props<Row>) => {
  const list = useRef<FlatList<Row>>(null);
  const start = useRef<View>(null);
  const rows = useRef(new Map<number, View>());

  const jump = (index: number) => {
    const row = rows.current.get(index);
    if (row) {
      // Measures the row again: in browsers the list isn't informed when rows move.
      start.current?.measureInWindow((_, top) =>
        row.measureInWindow((_left, place) =>
          list.current?.scrollToOffset({ offset: place - top, animated: true }),
        ),
      );
    } else if (list.current) {
      list.current.scrollToIndex({ index, animated: false });
      setTimeout(() => jump(index), RETRY_MS);
    }
  };
  useImperativeHandle(ref, () => ({ jump }));

  // Not by rendering the list again: the finger moves on meanwhile.
  const hold = useCallback(
    (isHeld: boolean) => list.current?.setNativeProps({ scrollEnabled: !isHeld }),
    [],
  );

  return (
    <HoldContext value={hold}>
      <FlatList
        {...props}
        ref={list}
        ListHeaderComponent={<View ref={start}>{header}</View>}
        onScrollToIndexFailed={({ index, averageItemLength }) =>
          list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false })
        }
        renderItem={({ item, index }) => (
          <View
            ref={(row) => {
              if (row) rows.current.set(index, row);
              else rows.current.delete(index);
            }}
          >
            {renderRow(item)}
          </View>
        )}
      />
    </HoldContext>
  );
};
