import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { NAVIGATION, navigate } from '@/core/navigation';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import type { Report } from './state';

export const AuditListItem = memo(({ report }: { report: Report }) => {
  const { fileName, month, year, s3KeyPath } = report;
  const open = () => navigate(NAVIGATION.AUDITREPORT, { uriPath: s3KeyPath ?? '', fileName });
  return (
    <Card testID="auditListItem" style={styles.card} onPress={open}>
      <View style={styles.texts}>
        <CText
          look="subtitle"
          textMessage={fileName ?? 'NA'}
          numberOfLines={2}
          style={styles.words}
        />
        <CText
          look="label"
          textMessage={[month, year].filter(Boolean).join(' ')}
          style={styles.words}
        />
      </View>
      <Image
        source={Images.images.arrow.rightArrowIcon}
        resizeMode="contain"
        style={styles.arrow}
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, padding: 14 },
  texts: { flex: 1, gap: 4 },
  words: { textTransform: 'capitalize' },
  arrow: { width: fontScaling(16), height: fontScaling(16), tintColor: colors.light_grey },
});
