import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type CardButton, CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { TitleRow } from '@/components/headers/TitleRow';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { navigateBack } from '@/core/navigation';
import { Images } from '@/core/theme';

interface Props {
  title: string;
  /** Replaces the default, which goes back. */
  onBack?: () => void;
  /** Opens the other way to select recipients. */
  link?: { testID: string; text: string; onPress: () => void };
  buttons: (CardButton | false)[];
  children: ReactNode;
}

/** The common layout of the sheets that select recipients. */
export const ChoiceSheet = ({ title, onBack, link, buttons, children }: Props) => (
  <ScreenContainerHOC flexValue={0.15} isControlledNavigation onClosePress={navigateBack}>
    <TitleRow testID="goToHome" title={title} look="title" onPress={onBack} style={styles.header}>
      {link ? (
        <Touchable testID={link.testID} onPress={link.onPress} style={styles.link}>
          <Image testID="filterIcon" source={Images.announcements.newSliders} style={styles.icon} />
          <CText
            look="link"
            testID="filterIconText"
            textMessage={link.text}
            style={styles.linkText}
          />
        </Touchable>
      ) : null}
    </TitleRow>
    {children}
    <View style={styles.foot}>
      <CardButtons buttons={buttons} />
    </View>
  </ScreenContainerHOC>
);

const styles = StyleSheet.create({
  header: { marginTop: 12, paddingHorizontal: 20 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  linkText: { textDecorationLine: 'underline' },
  foot: { paddingVertical: 16, paddingHorizontal: 20 },
});
