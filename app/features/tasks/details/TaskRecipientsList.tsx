import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { SearchField } from '@/components/inputs/SearchField';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { unread } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images, looks } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { isDone } from '../people';
import type { Assignment } from '../records';

const { clock, greenTick } = Images.taskmanager;

const Recipient = ({ item }: { item: Assignment }) => {
  const { name = '', recipientId = '', acknowledgement } = item;
  return (
    <Touchable
      testID="recipient"
      disabled={!isDone(item)}
      onPress={() => navigateBack({ recipient: item })}
      style={styles.row}
    >
      <CText
        look="value"
        textMessage={`${name} (${recipientId})`}
        numberOfLines={1}
        style={styles.name}
      />
      <Image source={acknowledgement === unread ? clock : greenTick} style={styles.icon} />
    </Touchable>
  );
};

/** Who has done a task: a tap on them shows how. */
export const TaskRecipientsList = () => {
  const { recipientsData = [] } = useParams('TaskRecipientsList');
  const [search, setSearch] = useState('');
  const words = search.toLowerCase();
  const found = recipientsData.filter(({ name, recipientId }) =>
    [name, recipientId].some((text) => text?.toLowerCase().includes(words)),
  );
  return (
    <ScreenContainerHOC flexValue={0.2} isControlledNavigation onClosePress={navigateBack}>
      <View style={styles.head}>
        <BackTitle
          testID="back-button"
          title={`Recipients (${recipientsData.length})`}
          titleStyle={looks.title}
        />
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={getText('searchTextRecipient')}
        />
      </View>
      <FlatList
        data={found}
        keyExtractor={({ assignmentId }, index) => assignmentId ?? String(index)}
        renderItem={Recipient}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<NoDataAvailable message={getText('noRecordFound')} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  head: { gap: 8, marginTop: 12, paddingHorizontal: 20 },
  // The sheet keeps its height, whatever was found.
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
});
