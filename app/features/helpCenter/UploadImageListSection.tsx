import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { keyOf, MOST_FILES } from '@/components/files/addedFiles';
import { AddTile, FileTile, tiles } from '@/components/files/FileTile';
import { KeptImage } from '@/components/files/KeptImage';
import { ShowToastMessage } from '@/components/messages/toast';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { type Draft, useField } from '@/state/drafts';
import type { Session } from './helpRequest';
import { ImageFullScreenSliding } from './ImageFullScreenSliding';

interface Props {
  session: Draft<Session>;
  disabled: boolean;
}

/** The photos of a help request. */
export const UploadImageListSection = ({ session, disabled }: Props) => {
  const [photos, setPhotos] = useField(session, 'attachments');
  const [shown, setShown] = useState<number>();
  const title = `${getText('uploadSupportingPhoto')}(${getText('optional')})`;

  const add = () => {
    if (photos.length < MOST_FILES) navigate(NAVIGATION.IMAGEGALLERY);
    else ShowToastMessage(getText('tooManyImages'));
  };

  return (
    <View>
      <Touchable
        testID="uploadImageContainerTestId"
        disabled={disabled}
        onPress={add}
        style={styles.title}
      >
        <CText look="label" textMessage={title} />
      </Touchable>
      <View style={[tiles.row, styles.row]}>
        {photos.map((photo, position) => (
          <FileTile
            key={keyOf(photo)}
            testID="onRemoveIconTestId"
            disabled={disabled}
            onRemove={() => setPhotos(photos.filter((one) => one !== photo))}
          >
            <Touchable
              testID="imageContainerTestId"
              aria-label={`${position + 1} / ${photos.length}`}
              onPress={() => setShown(position)}
            >
              <KeptImage
                testID="userUploadedImageTestId"
                address={keyOf(photo)}
                resizeMode="cover"
                style={[tiles.photo, styles.photo]}
              />
            </Touchable>
          </FileTile>
        ))}
        {photos.length < MOST_FILES ? (
          <AddTile testID="addPhoto" label={title} disabled={disabled} onPress={add} />
        ) : null}
      </View>
      {shown === undefined ? null : (
        <ImageFullScreenSliding
          addresses={photos.map(keyOf)}
          start={shown}
          onClose={() => setShown(undefined)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { justifyContent: 'center', minHeight: 44 },
  row: { paddingTop: 4 },
  photo: { borderRadius: 8 },
});
