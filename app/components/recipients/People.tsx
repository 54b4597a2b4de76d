import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Mark } from '@/components/inputs/Mark';
import { Nothing } from '@/components/lists/Answer';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Requested } from '@/state/useRequest';
import { ChoiceSheet } from './ChoiceSheet';
import type { Keys } from './choice';
import type { User } from './records';
import { TickList, useTicking } from './TickList';
import { NOBODY, startTicks } from './ticks';
import { getSelf, idOf, toEntries, withPositions } from './users';

interface Props {
  title: string;
  /** The people to choose from. */
  request: Requested<User[]>;
  /** The ids that are ticked at first; null for everybody. */
  chosen: Keys;
  /** People may choose only themselves instead. Ticking nobody means that. */
  withSelf?: boolean;
  buttonIDs?: { reset: string; apply: string };
  onApply: (people: User[]) => void;
  /** Switches to the selection by role and place. */
  onSwitch?: () => void;
}

/** Selects recipients by name. Nothing changes until people confirm. */
export const People = ({
  title,
  request,
  chosen,
  withSelf = false,
  buttonIDs = { reset: 'resetBtn', apply: 'applyBtn' },
  onApply,
  onSwitch,
}: Props) => {
  const entries = useMemo(() => toEntries(request.data), [request.data]);
  const ticking = useTicking(entries, chosen);
  const { ticks, setTicks, taken, shown, reset } = ticking;
  const isForSelf = withSelf && ticks === NOBODY;
  const hasTicks = ticks.size > 0;

  const apply = () => {
    if (isForSelf) return onApply([getSelf()]);
    const byId = new Map(withPositions(request.data).map((one) => [idOf(one), one]));
    onApply((taken ?? entries.map(({ key }) => key)).flatMap((id) => byId.get(id) ?? []));
  };

  const self = withSelf && (
    <Group text={getText('self')} isMarked={!hasTicks} onPress={() => setTicks(() => NOBODY)} />
  );

  return (
    <ChoiceSheet
      title={title}
      link={
        onSwitch && {
          testID: 'selectByRoleBtn',
          text: getText('switchToByRole'),
          onPress: onSwitch,
        }
      }
      buttons={[
        {
          testID: buttonIDs.reset,
          text: getText('resetToAll'),
          isOutLined: true,
          onPress: reset,
        },
        {
          testID: buttonIDs.apply,
          text: getText('applySelection'),
          isDisable: !isForSelf && (entries.length === 0 || taken?.length === 0),
          onPress: apply,
        },
      ]}
    >
      {entries.length > 0 ? (
        <TickList ticking={ticking} empty={<NoDataAvailable />}>
          {self}
          {withSelf && shown.length > 0 ? (
            <>
              <Group
                text={getText('others')}
                isMarked={hasTicks}
                onPress={() => setTicks(() => startTicks(entries, null))}
              />
              <CText
                look="hint"
                textMessage={getText('customizeRecipients')}
                style={styles.caption}
              />
            </>
          ) : null}
        </TickList>
      ) : (
        <View style={styles.nobody}>
          {self}
          <Nothing request={request} emptyText={getText('unableToFetch')} />
        </View>
      )}
    </ChoiceSheet>
  );
};

interface GroupProps {
  text: string;
  isMarked: boolean;
  onPress: () => void;
}

const Group = ({ text, isMarked, onPress }: GroupProps) => (
  <Touchable role="radio" aria-checked={isMarked} onPress={onPress} style={styles.group}>
    <CText look={isMarked ? 'strong' : 'body'} textMessage={text} style={styles.name} />
    <Mark role="radio" isOn={isMarked} testID="radioIconTestId" />
  </Touchable>
);

const styles = StyleSheet.create({
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: 1.5,
    borderColor: colors.platinumGrey,
  },
  name: { textTransform: 'uppercase' },
  caption: { marginTop: 12 },
  nobody: { flex: 1, paddingHorizontal: 20 },
});
