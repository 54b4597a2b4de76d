import type { ComponentProps } from 'react';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { navigateBack } from '@/core/navigation';
import { BackSheet } from './BackSheet';

type Props<Entry> = ComponentProps<typeof ChoiceList<Entry>> & {
  title: string;
  /** The height left above the sheet, in sheets. */
  flexValue: number;
};

/** A sheet that closes itself with the first choice. */
export const OptionSheet = <Entry,>({ title, flexValue, onChoose, ...list }: Props<Entry>) => (
  <BackSheet title={title} flexValue={flexValue}>
    <ChoiceList
      {...list}
      onChoose={(entry) => {
        onChoose(entry);
        navigateBack();
      }}
    />
  </BackSheet>
);
