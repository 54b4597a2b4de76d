import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { navigateBack } from '@/core/navigation';
import { ScreenContainerHOC } from './ScreenContainerHOC';

interface BackSheetProps {
  title: string;
  subtitle?: string;
  /** The height left above the sheet, in sheets. */
  flexValue: number;
  /** In place of the step back, of the title as of Close. */
  onBack?: () => void;
  /** Close leads home. */
  closesForHome?: boolean;
  /** At the right of the title. */
  aside?: ReactNode;
  /** Test identifiers of the title's row, of its text and of all that the sheet holds. */
  testID?: string;
  titleID?: string;
  screenID?: string;
}

/** A sheet whose title leads back. */
export const BackSheet = ({
  title,
  subtitle,
  flexValue,
  onBack = navigateBack,
  closesForHome = false,
  aside,
  testID = 'backBtnArrowIcon',
  titleID,
  screenID,
  children,
}: BackSheetProps & { children: ReactNode }) => (
  <ScreenContainerHOC
    testID={screenID}
    flexValue={flexValue}
    isControlledNavigation={!closesForHome}
    onClosePress={onBack}
  >
    <View style={styles.head}>
      <BackTitle
        testID={testID}
        titleID={titleID}
        title={title}
        subtitle={subtitle}
        look="title"
        onPress={onBack}
        style={styles.title}
      />
      {aside}
    </View>
    {children}
  </ScreenContainerHOC>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    marginHorizontal: 20,
    // What opens at its right lies over the content.
    zIndex: 1,
  },
  title: { flexGrow: 1 },
});
