import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Sheet } from '@/components/sheets/Sheet';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

interface Props {
  picture: Picture;
  title: string;
  text: string;
  textID?: string;
  /** Emphasises the text instead of the title. */
  isAboutText?: boolean;
  onClose: () => void;
  /** The buttons. */
  children: ReactNode;
}

/** A step of starting a visit. */
export const StartSheet = ({ picture, title, text, textID, isAboutText, ...props }: Props) => (
  <Sheet flexValue={0.9} onClose={props.onClose}>
    <ScrollView style={styles.body} contentContainerStyle={styles.content}>
      <Image source={picture} style={styles.picture} />
      <CText
        look={isAboutText ? 'message' : 'title'}
        role="heading"
        testID={textID}
        textMessage={title}
        style={styles.text}
      />
      <CText
        look={isAboutText ? 'subtitle' : 'message'}
        testID={textID}
        textMessage={text}
        style={styles.text}
      />
    </ScrollView>
    <View style={styles.foot}>{props.children}</View>
  </Sheet>
);

const styles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20 },
  picture: { width: fontScaling(130), height: fontScaling(110), resizeMode: 'contain' },
  text: { textAlign: 'center' },
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
});
