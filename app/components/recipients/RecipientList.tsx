import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { SearchField } from '@/components/inputs/SearchField';
import { FoundList } from '@/components/lists/FoundList';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

type Recipient = Partial<{ recipientId: string; name: string }>;

interface Props<One> {
  title: string;
  recipients: readonly One[];
  /** The icon after a name. */
  getIcon?: (one: One) => Picture;
  /** The action for a tap on a person, if there is one. */
  getAction?: (one: One) => (() => void) | undefined;
  /** Shown at the bottom of the sheet. */
  children?: ReactNode;
}

/** Lists the people who have received something. */
export const RecipientList = <One extends Recipient>({
  title,
  recipients,
  getIcon,
  getAction,
  children,
}: Props<One>) => {
  const [search, setSearch] = useState('');
  const words = search.trim().toLowerCase();
  const found = recipients.filter(({ name, recipientId }) =>
    [name, recipientId].some((text) => text?.toLowerCase().includes(words)),
  );
  const renderItem = ({ item }: { item: One }) => {
    const action = getAction?.(item);
    return (
      <Touchable
        testID="recipient"
        role={action ? 'button' : 'listitem'}
        disabled={!action}
        onPress={action}
        style={styles.row}
      >
        <CText
          look="value"
          textMessage={`${item.name ?? ''} (${item.recipientId ?? ''})`}
          numberOfLines={1}
          style={styles.name}
        />
        {getIcon ? <Image source={getIcon(item)} style={styles.icon} /> : null}
      </Touchable>
    );
  };
  return (
    <ScreenContainerHOC flexValue={0.2} isControlledNavigation onClosePress={navigateBack}>
      <View style={styles.head}>
        <BackTitle testID="back-button" title={title} look="title" />
        <SearchField
          testID="searchList"
          value={search}
          onChangeText={setSearch}
          placeholder={getText('searchTextRecipient')}
        />
      </View>
      <FoundList
        search={search}
        data={found}
        keyExtractor={({ recipientId }, index) => `${recipientId} ${index}`}
        renderItem={renderItem}
        ListEmptyComponent={<NoDataAvailable message={getText('noRecordFound')} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      {children ? <View style={styles.foot}>{children}</View> : null}
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  head: { gap: 8, marginTop: 12, paddingHorizontal: 20 },
  // Keeps the height of the sheet while people search.
  list: { flexBasis: 0, flexGrow: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    borderBottomWidth: 1,
    borderColor: colors.dividerColor,
  },
  name: { flex: 1 },
  icon: { width: fontScaling(24), height: fontScaling(24) },
  foot: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
