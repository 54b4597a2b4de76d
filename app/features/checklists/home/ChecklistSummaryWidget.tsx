import { Image, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { useAtTime } from '@/components/useClock';
import { getText } from '@/core/texts';
import { colors, Images, readable } from '@/core/theme';
import { openChecklists } from '../doors';
import type { ChecklistSummary, ToDoItem } from '../records';
import { CircularWidget } from '../reports/CircularWidget';
import { checklistDueHours } from '../rules';
import { Pager } from './Pager';
import { useSummary } from './useSummary';

const ViewAll = () => (
  <OloHWButton
    testID="isFireCheckListPage"
    label={getText('viewAll')}
    displayIcon
    onPress={openChecklists}
    style={styles.viewAll}
  />
);

const ToDoRow = ({ item }: { item: ToDoItem }) => (
  <View testID="checklistRow" style={styles.row}>
    <CText look="body" textMessage={item.checklistName} numberOfLines={2} style={styles.wide} />
    <CText
      look="strong"
      color={readable(colors.themeColor)}
      textMessage={useAtTime(() => checklistDueHours(item))}
    />
  </View>
);

/** The checklists that are still to be filled today. */
const GDMWidget = ({ data: { pendingCount, totalCount, list } }: Props) => (
  <>
    <View style={styles.row}>
      <Image source={Images.images.checkList.widgetTime} style={styles.picture} />
      <CText
        look="subtitle"
        role="heading"
        textMessage={getText('todoChecklist')}
        style={styles.wide}
      />
      <CText
        look="subtitle"
        testID="pendingChecklists"
        textMessage={`${pendingCount ?? '-'} / ${totalCount ?? '-'}`}
      />
    </View>
    {list ? (
      <>
        <View style={styles.panel}>
          {list.map((item, index) => (
            <ToDoRow key={item.id ?? index} item={item} />
          ))}
          {list.length || pendingCount ? null : (
            <CText look="message" textMessage={getText('noCheckList')} />
          )}
        </View>
        <ViewAll />
      </>
    ) : null}
  </>
);

/** Today's completion of one checklist at a time. */
const DMWidget = ({ data: { items } }: Props) => (
  <>
    <View style={styles.row}>
      <CText
        look="subtitle"
        role="heading"
        textMessage={getText('DM_Widget_Header')}
        style={styles.wide}
      />
      <ViewAll />
    </View>
    {items?.length ? (
      <Pager
        pages={items.map(({ checklistName, completionRate, complianceScore }) => (
          <View key={checklistName} style={[styles.panel, styles.page]}>
            <CText
              look="strong"
              color={readable(colors.themeColor)}
              textMessage={checklistName}
              style={styles.wide}
            />
            <CircularWidget label={getText('completion')} percent={completionRate} />
            <CircularWidget label={getText('compliance')} percent={complianceScore} />
          </View>
        ))}
      />
    ) : null}
  </>
);

interface Props {
  data: ChecklistSummary;
}

/** Today's checklists on the old home. */
export const ChecklistSummaryWidget = () => {
  const { isToDo, request } = useSummary();
  const Summary = isToDo ? GDMWidget : DMWidget;
  return (
    <Card testID={isToDo ? undefined : 'isValidDMWidget'} style={styles.card}>
      <Summary data={request.data} />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 28, height: 28, resizeMode: 'contain' },
  wide: { flex: 1 },
  panel: {
    gap: 12,
    padding: 12,
    borderLeftWidth: 3,
    borderColor: colors.themeColor,
    backgroundColor: colors.offGray,
  },
  page: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 120 },
  viewAll: { alignSelf: 'flex-end' },
});
