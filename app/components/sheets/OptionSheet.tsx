import type { ComponentProps } from 'react';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { navigateBack } from '@/core/navigation';
import { BackSheet } from './BackSheet';

type Props<Entry> = ComponentProps<typeof ChoiceList<Entry>> & {
  title: string;
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue: number;
};

/** A list of options. Closes after the first choice. */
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
