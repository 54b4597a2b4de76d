import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { WidgetHeader } from '@/components/headers/WidgetHeader';
import { Answer } from '@/components/lists/Answer';
import { IconLine } from '@/components/requests/IconLine';
import { useAtTime } from '@/components/useClock';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images, looks, readable } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { openChecklists } from '../doors';
import { isCheckListPartiallySaved, isDisplayButton } from '../lists/card';
import { SyncNote } from '../lists/SyncNote';
import { useSending } from '../lists/syncing';
import { Unsent } from '../lists/Unsent';
import { useListOpening } from '../lists/useOpening';
import type { ChecklistSummary, ToDoItem } from '../records';
import { isPositivePercentage } from '../reportRules';
import { checklistDueHours } from '../rules';
import { useSummary } from './useSummary';

interface RowProps {
  item: ToDoItem;
  store: string;
  onPress: (item: ToDoItem) => void;
  isOpening: boolean;
}

const ToDoRow = memo(({ item, store, onPress, isOpening }: RowProps) => {
  const isDue = useAtTime(() => isDisplayButton(item));
  const dueIn = useAtTime(() => checklistDueHours(item));
  const { isSending, isClosed } = useSending(item, store);
  const press = useCallback(() => onPress(item), [item, onPress]);
  return (
    <View testID="checklistRow" style={styles.row}>
      <View style={styles.name}>
        <CText look="body" textMessage={item.checklistName} numberOfLines={1} />
        {isSending ? <SyncNote /> : null}
      </View>
      {isDue ? (
        <Button
          testID="startChecklist"
          text={getText(isCheckListPartiallySaved(item, store) ? 'resume' : 'start_filling')}
          loading={isOpening}
          disabled={isClosed}
          onPress={press}
          containerStyle={styles.button}
          disabledContainerStyle={styles.syncing}
          textStyle={styles.buttonText}
        />
      ) : (
        <CText look="link" textMessage={dueIn} style={styles.action} />
      )}
    </View>
  );
});

/** Today's completion by checklist. */
const Figures = ({ items }: { items: NonNullable<ChecklistSummary['items']> }) =>
  items.map(({ checklistName, completionRate, complianceScore }) => (
    <View key={checklistName} style={styles.row}>
      <CText look="body" textMessage={checklistName} numberOfLines={2} style={styles.name} />
      {[completionRate, complianceScore].map((value, index) => (
        <CText
          key={index}
          look="strong"
          color={readable(isPositivePercentage(value) ? colors.greenText : colors.checklist_red)}
          textMessage={isEmpty(value) ? '-' : `${value}%`}
          style={styles.figure}
        />
      ))}
    </View>
  ));

/** Today's checklists on the home screen. */
export const ChecklistQuickView = () => {
  const { isToDo, request } = useSummary();
  const store = useAppState(getStoreID) ?? '';
  const { press, isOpening } = useListOpening(store);
  const { pendingCount, totalCount } = request.data;
  const headings = isToDo ? [getText('action')] : [getText('completion'), getText('compliance')];
  return (
    <Card testID="checklistsCard" style={styles.card}>
      <WidgetHeader title="CHECKLISTS">
        <OloHWButton
          testID="isFireCheckListPage"
          label={getText('viewAll')}
          displayIcon
          onPress={openChecklists}
        />
      </WidgetHeader>
      {isToDo ? (
        <>
          <Unsent store={store} />
          <View style={styles.header}>
            <CText look="body" textMessage={getText('todoChecklist')} style={styles.name} />
            <CText
              testID="pendingChecklists"
              look="subtitle"
              textMessage={`${pendingCount ?? '-'} / ${totalCount ?? '-'}`}
            />
          </View>
          <IconLine icon={Images.olo_revamp.infoIcon} text={getText('checklistText')} />
        </>
      ) : null}
      <View style={[styles.row, styles.headings]}>
        <CText look="caption" textMessage={getText('checklistName')} style={styles.name} />
        {headings.map((heading) => (
          <CText
            key={heading}
            look="caption"
            textMessage={heading}
            style={isToDo ? styles.action : styles.figure}
          />
        ))}
      </View>
      <Answer
        request={request}
        stays
        isNothing={({ list, items }) => !(isToDo ? list : items)?.length}
        emptyText={getText('noCheckList')}
      >
        {({ list, items }) => (
          // No list that scrolls by itself: on small phones it would fill the screen and hold the page.
          <View>
            {isToDo ? (
              list?.map((item, index) => (
                <ToDoRow
                  key={item.id ?? index}
                  item={item}
                  store={store}
                  onPress={press}
                  isOpening={isOpening(item)}
                />
              ))
            ) : (
              <Figures items={items ?? []} />
            )}
          </View>
        )}
      </Answer>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16, paddingVertical: 16, paddingHorizontal: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  headings: {
    minHeight: 32,
    marginHorizontal: -8,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: colors.aliceBlue,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48 },
  name: { flex: 1 },
  action: { width: 112, textAlign: 'center' },
  figure: { width: fontScaling(84), textAlign: 'center' },
  button: {
    width: 112,
    height: 36,
    borderRadius: 8,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  syncing: { opacity: 0.5 },
  buttonText: { ...looks.caption, color: colors.white },
});
