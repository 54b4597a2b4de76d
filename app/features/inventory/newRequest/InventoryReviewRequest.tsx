import { type ReactNode, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack, useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling, formatInventoryItemName, prefixZero } from '@/core/utils';
import { useAppState, useFields } from '@/state/hooks';
import { confirmTurnOff } from '../confirmations';
import { getProductLines, getReason, getSummary, type RequestEntry } from '../entries';
import { InventorySheetButtons } from '../InventorySheetButtons';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { createOffInventoryData, getApprover } from '../orders';
import type { TurnOffReply } from '../records';
import { useRequestForm } from '../requestForm';
import { createNewInventoryTurnOffRequest } from '../state';
import { ReviewHeader } from './ReviewHeader';

interface PartProps {
  icon: Picture;
  label: string;
  children: ReactNode;
}

const Part = ({ icon, label, children }: PartProps) => (
  <View style={styles.part}>
    <Image source={icon} style={styles.icon} />
    <LabelledValue small label={label} style={styles.value}>
      {children}
    </LabelledValue>
  </View>
);

/** The last look at a request before it is sent. */
export const InventoryReviewRequest = () => {
  const { form = '' } = useParams('InventoryReviewRequest');
  const storeId = useAppState(getStoreID) ?? '';
  const { inventoryOffLoader } = useFields('inventoryOffState', 'inventoryOffLoader');
  // Who approves follows from it.
  useFields('homeState', 'inventoryAccessLevel');
  const { entries, discard } = useRequestForm(form);
  const [sent, setSent] = useState<RequestEntry[]>();
  const [submit, isSending] = useSubmit();

  const shown = sent ?? entries;
  const products = shown.flatMap(({ disabledProducts }) => disabledProducts).length;

  const send = () => {
    const data = createOffInventoryData(storeId, entries);
    submit(createNewInventoryTurnOffRequest(data), (reply: TurnOffReply) => {
      setSent(entries);
      discard();
      return confirmTurnOff(reply, entries, data.approverEmployeeCode);
    });
  };

  return (
    <ScreenContainerHOC flexValue={shown.length > 2 ? 0.2 : 0.4}>
      <View style={styles.sheet}>
        <InventorySheetHeader title={getText('ReviewReq')} />
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          <Card style={styles.card}>
            <ReviewHeader noItems={shown.length} products={products} />
            <Part icon={Images.rainMode.userIcon} label={getText('approver')}>
              <CText
                look="body"
                testID="approverTestID"
                textMessage={getApprover(shown)?.name ?? ' - '}
              />
            </Part>
            <Part icon={Images.images.inventory.foodItems} label={getText('ItemChannelDuration')}>
              {shown.map((entry) => (
                <View key={entry.positionId} style={styles.item}>
                  <CText
                    look="strong"
                    testID="itemFoodTitle"
                    textMessage={formatInventoryItemName(entry.name)}
                  />
                  <CText
                    look="body"
                    textMessage={getSummary(
                      entry.selectedChannel,
                      entry.duration,
                      getReason(entry),
                    )}
                    numberOfLines={2}
                  />
                </View>
              ))}
            </Part>
            <Part
              icon={Images.images.inventory.products}
              label={`${getText('ProductsTurnedOff')} (${prefixZero(products)})`}
            >
              {getProductLines(shown).map((line) => (
                <CText key={line} look="body" textMessage={line} />
              ))}
            </Part>
          </Card>
        </ScrollView>
        <InventorySheetButtons
          backText={getText('Edit')}
          onBack={navigateBack}
          nextText={getText('Submit')}
          onNext={send}
          loading={isSending || inventoryOffLoader}
          isDisable={sent !== undefined || entries.length === 0}
        />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  scroll: { flex: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 10 },
  card: { padding: 0 },
  part: { flexDirection: 'row', gap: 12, margin: 14, marginBottom: 0, paddingBottom: 14 },
  icon: { width: fontScaling(22), height: fontScaling(22), resizeMode: 'contain' },
  value: { flex: 1 },
  item: { gap: 2, paddingTop: 4 },
});
