import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { navigateBack } from '@/core/navigation';
import { ScreenContainerHOC } from './ScreenContainerHOC';

interface BackSheetProps {
  title: string;
  subtitle?: string;
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue: number;
  /** Replaces the default of Close, which goes back. */
  onClose?: () => void;
  /** Makes Close go home. */
  closesForHome?: boolean;
  /** Shown to the right of the title. */
  aside?: ReactNode;
  /** Test identifiers of the title's row, the title and the content. */
  testID?: string;
  titleID?: string;
  screenID?: string;
}

/** A sheet with a back arrow in its title. */
export const BackSheet = ({
  title,
  subtitle,
  flexValue,
  onClose = navigateBack,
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
    onClosePress={onClose}
  >
    <View style={styles.head}>
      <BackTitle
        testID={testID}
        titleID={titleID}
        title={title}
        subtitle={subtitle}
        look="title"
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
    // A menu at the right must open above the content.
    zIndex: 1,
  },
  title: { flexGrow: 1 },
});
