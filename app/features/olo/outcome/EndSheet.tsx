/*
 * Puts a header of the caller's choice above an outcome whose button records the tap and then goes
 * home.
 */
import type { ComponentProps, ReactNode } from 'react';
import { goHome } from '@/components/sheets/goHome';
import { Outcome } from '@/components/sheets/Outcome';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { recordOkay } from '@/core/analytics';
import { getText } from '@/core/texts';

const end = () => {
  recordOkay();
  goHome();
};

/**
 * `onPress` is left out because the sheet sets its own. Its button text comes after the spread and
 * so wins over a passed one.
 */
interface Props extends Omit<ComponentProps<typeof Outcome>, 'onPress'> {
  header: ReactNode;
}

/** A result sheet that goes home. */
export const EndSheet = ({ header, ...outcome }: Props) => (
  <ScreenContainerHOC flexValue={0.8}>
    {header}
    <Outcome {...outcome} buttonText={getText('Okay')} onPress={end} />
  </ScreenContainerHOC>
);
