/*
 * Shows up to five cancellation reasons in a card, with a link to the sheet that has them all. The
 * rows keep the order of the answer: nothing is sorted here, so the ranking is the server's. The
 * card gets the request and the reasons and calls the function inside it with the list to draw.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images, readable } from '@/core/theme';
import { getCardStyles } from '@/core/utils/dashboard';
import type { CancelReasons } from '../records';

/**
 * FilterCanellation reads the title from params.title, so the nesting has to stay.
 */
const openReasons = () =>
  navigate(NAVIGATION.FILTERCANCELLATION, { params: { title: getText('cancellationReasons') } });

/** The most frequent reasons for cancelled orders. */
export const TopReasons = ({ request, data }: Shown<CancelReasons>) => (
  <FiguresCard request={request} data={data?.reasons}>
    {(reasons) => (
      <>
        <View style={styles.head}>
          <Image source={Images.cancellation.topImage} style={styles.picture} />
          <View style={styles.title}>
            <CardTitle
              title={data?.title}
              aside={
                <TextWithArrow dynamicText={getText('viewAll')} handleNavigation={openReasons} />
              }
            />
          </View>
        </View>
        <View testID="reasons-flatlist" style={styles.list}>
          {reasons.slice(0, 5).map(({ id, reasonName, orders }, index) => {
            // The helper gets the whole list, not just the five rows on show. Its text colours go
            // through readable, while its background is applied last and so wins over the row's
            // own styles. Dividers start at the third row: with five reasons, the indexes 2, 3 and
            // 4 have a line on top.
            const { cardBackgroundColor, orderColor, indexColor } = getCardStyles(index, reasons);
            return (
              <View
                key={index}
                style={[styles.reason, index > 1 && styles.divided, cardBackgroundColor]}
              >
                <CText
                  look="strong"
                  color={readable(indexColor.color)}
                  textMessage={id}
                  style={styles.number}
                />
                <CText look="body" textMessage={reasonName} numberOfLines={1} style={styles.name} />
                <CText look="strong" color={readable(orderColor.color)} textMessage={orders} />
              </View>
            );
          })}
        </View>
      </>
    )}
  </FiguresCard>
);

/**
 * The list's own background shows wherever a row sets none. The minimum width of the number lets
 * the names start at the same place beside narrow digits.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 8 },
  picture: { width: 24, height: 24, marginTop: 2, resizeMode: 'contain' },
  title: { flex: 1 },
  list: { borderRadius: 8, backgroundColor: colors.offGray },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  divided: { borderTopWidth: 1, borderColor: colors.dividerColor },
  number: { minWidth: 14 },
  name: { flex: 1 },
});
