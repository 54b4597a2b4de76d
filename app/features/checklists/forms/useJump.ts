import { useRef } from 'react';
import type { FlatList } from 'react-native';

const RETRY_MS = 100;

interface Failure {
  index: number;
  averageItemLength: number;
}

/** Scrolls a list to any row, also to one that has not been drawn yet: `<FlatList {...jumping} />`. */
export const useJump = <Row>() => {
  const list = useRef<FlatList<Row>>(null);
  const jump = (index: number) =>
    list.current?.scrollToIndex({ index, viewPosition: 0, animated: true });
  const onScrollToIndexFailed = ({ index, averageItemLength }: Failure) => {
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
    setTimeout(() => jump(index), RETRY_MS);
  };
  return [jump, { ref: list, onScrollToIndexFailed }] as const;
};
