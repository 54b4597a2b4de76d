import { type ComponentType, useState } from 'react';
import { ActivityIndicator, Image, ImageBackground, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FontFamily2 } from '@/components/styles';
import { JPG, MP4, PDF, PNG } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { PdfView } from '@/platform/PdfView';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { useAppState } from '@/state/hooks';

interface ContentProps {
  uri: string;
  onLoad: () => void;
  onError: () => void;
}

const Picture = ({ uri, ...events }: ContentProps) => (
  <Image source={{ uri }} resizeMode="contain" style={styles.fill} {...events} />
);

const CONTENTS: Record<string, ComponentType<ContentProps>> = {
  [PNG]: Picture,
  [JPG]: Picture,
  [PDF]: PdfView,
  [MP4]: VideoPlayer,
};

/** Whether the app can display documents of this type. */
export const hasContent = (type: string) => type in CONTENTS;

interface Props {
  /** Such as "PDF". */
  type: string;
  /** A local file or a data URL. Undefined while it loads, null if that failed. */
  uri?: string | null;
  /** Shown below the loader. */
  loaderText?: string;
  /** Replaces the default error message. */
  failureText?: string;
}

/** Displays a document in all the space that is available. */
export const DocumentView = ({
  type,
  uri,
  loaderText,
  failureText = getText('noDocFound'),
}: Props) => {
  const [state, setState] = useState<'loading' | 'shown' | 'broken'>('loading');
  const isOnline = useAppState(({ connectivityReducer }) => connectivityReducer.isConnected);
  const Content = CONTENTS[type];

  if (!Content) {
    return (
      <ImageBackground
        source={Images.announcements.announcementBg}
        style={styles.unknown}
        imageStyle={styles.fill}
      >
        <CText textMessage={type} style={styles.type} />
      </ImageBackground>
    );
  }
  if (uri === null || state === 'broken') {
    return (
      <View role="alert" style={styles.failure}>
        <CText textMessage={failureText} style={styles.notFound} />
        {isOnline ? null : (
          <CText
            look="message"
            textMessage={getText('No_Internet_Connectivity')}
            style={styles.reason}
          />
        )}
      </View>
    );
  }
  return (
    <View style={styles.place}>
      {uri ? (
        <View
          testID={`document-${type.toLowerCase()}`}
          style={type === MP4 ? styles.video : styles.fill}
        >
          <Content uri={uri} onLoad={() => setState('shown')} onError={() => setState('broken')} />
        </View>
      ) : null}
      {state === 'loading' ? (
        <View style={[styles.fill, styles.loading]}>
          <ActivityIndicator testID="loading-indicator" size="large" color={colors.themeColor} />
          {loaderText && !uri ? <CText look="label" textMessage={loaderText} /> : null}
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center' },
  fill: { position: 'absolute', width: '100%', height: '100%' },
  video: { width: '100%', height: fontScaling(350) },
  loading: { alignItems: 'center', justifyContent: 'center', gap: 12, pointerEvents: 'none' },
  unknown: {
    width: '100%',
    aspectRatio: 1,
    marginVertical: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
  },
  type: { color: colors.themeColor, fontFamily: FontFamily2.semiBold, fontSize: fontScaling(24) },
  failure: { gap: 12, marginTop: fontScaling(200), marginHorizontal: 24 },
  notFound: {
    color: colors.mattBlack,
    fontFamily: FontFamily2.bold,
    fontSize: fontScaling(18),
    textAlign: 'center',
  },
  reason: { textAlign: 'center' },
});
