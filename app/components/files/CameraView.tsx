import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { CText } from '@/components/CText';
import { ScreenModal } from '@/components/sheets/ScreenModal';
import { FontFamily } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import {
  type CameraControl,
  CameraPreview,
  type CameraSide,
  openSettings,
  type Photo,
  requestPermission,
} from '@/platform/camera';
import { getFileSize } from '@/platform/files';
import type { PickedFile } from '@/platform/pick';

interface Props {
  /** Closes the camera. */
  onBackPress: () => void;
  /** Receives the photo's file, and details from the camera if needed. */
  onCapturePress: (source: 'Camera', uri: string, capture?: Photo) => void;
  isFullMetaDataRequired?: boolean;
}

/** Small photos, because networks are slow. */
const QUALITY = 0.2;

/** Converts a new photo to a file that can be attached. */
export const readPhoto = async (uri: string, capture?: Photo): Promise<PickedFile> => ({
  uri,
  name: capture?.name ?? 'captured_image.jpg',
  type: 'image/jpeg',
  size: await getFileSize(uri),
});

const CLOSE =
  'M19 6.4 17.6 5 12 10.6 6.4 5 5 6.4 10.6 12 5 17.6 6.4 19 12 13.4 17.6 19 19 17.6 13.4 12z';
const CAMERA_REVERSE =
  'M20 5h-3.2L15 3H9L7.2 5H4a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h16a2 2 0 0 0 2-2V7a2 2 0 0 0-2-2zm-5 11v-2.5H9V16l-3.5-3.5L9 9v2.5h6V9l3.5 3.5z';

const Icon = ({ path, color }: { path: string; color: string }) => (
  <Svg width={28} height={28} viewBox="0 0 24 24">
    <Path d={path} fill={color} />
  </Svg>
);

/** The app's own camera. Covers the whole screen. */
export const CameraView = ({
  onBackPress,
  onCapturePress,
  isFullMetaDataRequired = false,
}: Props) => {
  const [permission, setPermission] = useState<'asking' | 'granted' | 'denied'>('asking');
  const [side, setSide] = useState<CameraSide>('back');
  const [isCapturing, setCapturing] = useState(false);
  const camera = useRef<CameraControl>(null);
  const isBusy = useRef(false);
  const isOpen = useRef(false);
  const { top, bottom } = useSafeAreaInsets();

  const askPermission = useCallback(async () => {
    const isGranted = await requestPermission().catch(() => undefined);
    if (isGranted === false) openSettings();
    setPermission(isGranted ? 'granted' : 'denied');
  }, []);

  useEffect(() => {
    isOpen.current = true;
    askPermission();
    return () => {
      isOpen.current = false;
    };
  }, [askPermission]);

  const handleTakePhoto = async () => {
    // A second tap may arrive before the button is drawn as busy.
    if (isBusy.current || !camera.current) return;
    isBusy.current = true;
    setCapturing(true);
    try {
      const photo = await camera.current.takePhoto(QUALITY);
      if (isOpen.current) {
        onCapturePress('Camera', photo.uri, ...(isFullMetaDataRequired ? [photo] : []));
      }
    } catch {
      // The button can be pressed again.
    }
    isBusy.current = false;
    setCapturing(false);
  };

  return (
    <ScreenModal statusBarTranslucent navigationBarTranslucent onClose={onBackPress}>
      <View style={styles.screen}>
        {permission === 'granted' ? <CameraPreview ref={camera} side={side} /> : null}
        {permission === 'asking' ? (
          <ActivityIndicator size="large" color={colors.themeColor} />
        ) : null}
        {permission === 'denied' ? (
          <Touchable style={styles.refusal} onPress={askPermission}>
            <CText style={styles.text}>
              {getText('tavirCameraText')}{' '}
              <CText numberOfLines={0} style={styles.bold}>
                {getText('cmPermission')}
              </CText>
              .{' '}
              <CText numberOfLines={0} style={styles.link}>
                {getText('grantText')}
              </CText>
            </CText>
          </Touchable>
        ) : (
          <View style={[styles.controls, { bottom: bottom + 24 }]}>
            <CameraRotate onPress={() => setSide(side === 'back' ? 'front' : 'back')} />
            <CaptureButton
              onPress={handleTakePhoto}
              isBusy={isCapturing || permission === 'asking'}
            />
          </View>
        )}
        <Touchable
          aria-label={getText('Close')}
          style={[styles.close, { top: top + 8 }]}
          onPress={onBackPress}
        >
          <Icon path={CLOSE} color={colors.whiteColor} />
        </Touchable>
      </View>
    </ScreenModal>
  );
};

const CaptureButton = ({ onPress, isBusy }: { onPress: () => void; isBusy: boolean }) => (
  <Touchable
    aria-label={getText('takePhoto')}
    aria-busy={isBusy}
    disabled={isBusy}
    style={[styles.ring, isBusy && styles.busy]}
    onPress={onPress}
  >
    <View style={styles.disc} />
  </Touchable>
);

const CameraRotate = ({ onPress }: { onPress: () => void }) => (
  <Touchable aria-label={getText('switchCamera')} style={styles.rotate} onPress={onPress}>
    <Icon path={CAMERA_REVERSE} color={colors.blackColor} />
  </Touchable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.blackColor },
  close: {
    position: 'absolute',
    left: 8,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  refusal: { paddingVertical: 16, paddingHorizontal: 32 },
  text: {
    color: colors.whiteColor,
    fontFamily: FontFamily.regular,
    fontSize: 17,
    lineHeight: 26,
    textAlign: 'center',
  },
  bold: { fontFamily: FontFamily.bold },
  link: { fontFamily: FontFamily.bold, color: colors.select_date_border },
  controls: {
    position: 'absolute',
    width: '100%',
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 40,
    borderColor: colors.whiteColor,
  },
  busy: { opacity: 0.4 },
  disc: { width: 60, height: 60, borderRadius: 30, backgroundColor: colors.whiteColor },
  rotate: {
    position: 'absolute',
    left: '10%',
    width: fontScaling(60),
    height: fontScaling(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: fontScaling(30),
    backgroundColor: colors.whiteColor,
  },
});
