import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors, Images } from '@/core/theme';
import { Coverable } from '@/platform/Coverable';
import { fetchAhead } from '@/platform/fetchAhead';
import type { Filling } from '../filling';
import { Header } from '../Header';
import { NotificationBar } from './NotificationBar';

const { images, attachementPicker, olo_revamp } = Images;

/** Loads all pictures in advance, because people often fill checklists without a signal. */
const fetchPictures = () =>
  fetchAhead(
    [
      ...Object.values(images.button),
      ...Object.values(images.checkList),
      images.star,
      images.starOutline,
      images.uploadIcon,
      images.down_arrow2,
      images.arrow.rightArrowNew,
      images.loginIcon.closeIcon,
      attachementPicker.camera,
      attachementPicker.gallary,
      olo_revamp.thickCrossIcon,
    ],
    [],
  );

interface Props {
  filling: Filling;
  /** Why it can't be submitted. */
  message?: string;
  /** Locks the form, because its answers have been read already. */
  isSubmitting: boolean;
  children: ReactNode;
}

/** The common layout of both forms. */
export const FormBody = ({ filling, message, isSubmitting, children }: Props) => {
  useEffect(fetchPictures, []);
  const { document, target } = filling;
  return (
    <>
      <Header title={document.Header.ChecklistName} locationCode={target.storeId} />
      <View style={styles.body}>
        <Coverable isCovered={isSubmitting}>
          <NotificationBar filling={filling} message={message} isSubmitRequested={isSubmitting} />
          {children}
        </Coverable>
        {isSubmitting ? (
          <View testID="submitting" style={styles.cover}>
            <ActivityIndicator size="large" color={colors.themeColor} />
          </View>
        ) : null}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentWhite88,
  },
});
