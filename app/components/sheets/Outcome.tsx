import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Pill } from '@/components/Pill';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

interface Props {
  picture: Picture;
  /** Shown below the picture. */
  ribbon?: string;
  title?: string;
  text: ReactNode;
  /** Shown between the text and the button. */
  children?: ReactNode;
  buttonText?: string;
  buttonID?: string;
  onPress: () => void;
  /** Test identifiers of the picture, the title and the text. */
  testIDs?: [string, string, string];
}

/** The result of a request, with a single button. */
export const Outcome = ({
  picture,
  ribbon,
  title,
  text,
  children,
  buttonText = getText('okay'),
  buttonID = 'okayBtn',
  onPress,
  testIDs: [pictureID, titleID, textID] = ['outcomeIcon', 'outcomeTitle', 'outcomeText'],
}: Props) => (
  <View style={styles.sheet}>
    <ScrollView contentContainerStyle={styles.content}>
      <Image testID={pictureID} source={picture} style={styles.picture} />
      {ribbon ? <Pill text={ribbon} background={colors.alphaGreenColor} /> : null}
      {title ? (
        <CText
          look="heading"
          testID={titleID}
          role="heading"
          textMessage={title}
          style={styles.title}
        />
      ) : null}
      {text ? (
        <CText look="message" testID={textID} style={styles.text}>
          {text}
        </CText>
      ) : null}
      {children}
    </ScrollView>
    <CButton
      testID={buttonID}
      buttonText={buttonText}
      onButtonClick={() => onPress()}
      // Closing the message works offline, too.
      isOfflineModeEnabled
    />
  </View>
);

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 20, paddingBottom: 20 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 20,
  },
  picture: { width: fontScaling(90), height: fontScaling(90) },
  title: {
    textAlign: 'center',
  },
  text: {
    marginBottom: 4,
    textAlign: 'center',
  },
});
