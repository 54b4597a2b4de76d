import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { DocumentView } from '@/components/files/DocumentView';
import { useFileDownload } from '@/components/files/useFileDownload';
import { Touchable } from '@/components/Touchable';
import { AppConfig } from '@/core/config';
import { PDF } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** Others have sent the key: it must not add anything to the query. */
const getReportUrl = (key: string) =>
  `${AppConfig.other.document_service}/reports/get-report?key=${key.split('/').map(encodeURIComponent).join('/')}`;

/** Shows one report. */
export const ReportViewer = () => {
  const { uriPath, fileName } = useParams('AUDITREPORT');
  const downloaded = useFileDownload(uriPath && getReportUrl(uriPath), 'pdf');
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <StatusBar barStyle="light-content" backgroundColor={colors.black} />
      <View style={[styles.header, { paddingTop: top }]}>
        <CText
          look="subtitle"
          color={colors.white}
          textMessage={fileName}
          numberOfLines={1}
          style={styles.title}
        />
        <Touchable
          aria-label={getText('Close')}
          style={styles.close}
          onPress={() => navigateBack()}
        >
          <Image source={Images.images.hoc.close} resizeMode="contain" style={styles.icon} />
        </Touchable>
      </View>
      <DocumentView
        key={uriPath}
        type={PDF}
        uri={uriPath ? downloaded : null}
        failureText={getText('weAreFacingIssueToLoadAuditReport')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteColor },
  header: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.black },
  title: { flex: 1, marginLeft: 20 },
  close: { alignItems: 'center', justifyContent: 'center', width: 56, height: 48 },
  icon: { width: fontScaling(18), height: fontScaling(18), tintColor: colors.white },
});
