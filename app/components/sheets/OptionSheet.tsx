import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { navigateBack } from '@/core/navigation';
import { ScreenContainerHOC } from './ScreenContainerHOC';

type Props<Entry> = ComponentProps<typeof ChoiceList<Entry>> & {
  title: string;
  /** The height left above the sheet, in sheets. */
  flexValue: number;
};

/** A sheet that closes itself with the first choice. */
export const OptionSheet = <Entry,>({ title, flexValue, onChoose, ...list }: Props<Entry>) => (
  <ScreenContainerHOC flexValue={flexValue} isControlledNavigation onClosePress={navigateBack}>
    <BackTitle testID="backBtnArrowIcon" title={title} look="title" style={styles.title} />
    <ChoiceList
      {...list}
      onChoose={(entry) => {
        onChoose(entry);
        navigateBack();
      }}
    />
  </ScreenContainerHOC>
);

const styles = StyleSheet.create({ title: { marginTop: 12, marginHorizontal: 20 } });
