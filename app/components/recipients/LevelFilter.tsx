import { useMemo } from 'react';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import { ChoiceSheet } from './ChoiceSheet';
import { choose, getEntries, type Level, PLACES, type RecipientsDraft } from './choice';
import { useOffer } from './offer';
import { TickList, useTicking } from './TickList';

const TITLES: Record<Level, string> = {
  role: getText('SelectRole'),
  region: `${getText('select')} ${PLACES.region}`,
  circle: `${getText('select')} ${PLACES.circle}`,
  cluster: `${getText('select')} ${PLACES.cluster}`,
  store: getText('selectStore'),
};

const STORE_IDS = ['storeId_', 'storeAdd_'] as const;

interface Props {
  draft: RecipientsDraft;
  level: Level;
  /** Of a single button at the foot; without it there is one that ticks all, too. */
  confirmText?: string;
}

/** A screen that narrows recipients by one level. Nothing changes until people confirm. */
export const LevelFilter = ({ draft, level, confirmText }: Props) => {
  const [recipients, setRecipients] = useField(draft, 'recipients');
  const { chosen } = recipients;
  const offer = useOffer();
  const entries = useMemo(() => getEntries(level, offer, chosen), [level, offer, chosen]);
  const ticking = useTicking(
    entries,
    chosen[level],
    level === 'role' ? getText('allRoles') : undefined,
  );
  const { taken, reset } = ticking;

  const apply = () => {
    setRecipients(choose(recipients, level, taken));
    navigateBack();
  };

  return (
    <ChoiceSheet
      title={TITLES[level]}
      buttons={[
        !confirmText && {
          testID: 'resetBtn',
          text: getText('resetToAll'),
          isOutLined: true,
          onPress: reset,
        },
        {
          testID: confirmText ? 'Apply' : 'applyBtn',
          text: confirmText ?? getText('applySelection'),
          isDisable: entries.length === 0 || taken?.length === 0,
          onPress: apply,
        },
      ]}
    >
      <TickList
        ticking={ticking}
        rowIDs={level === 'store' ? STORE_IDS : undefined}
        empty={<NoDataAvailable message={entries.length ? undefined : getText('unableToFetch')} />}
      />
    </ChoiceSheet>
  );
};
