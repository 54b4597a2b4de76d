import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { Answer } from '@/components/lists/Answer';
import { NO_DATA, NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { BackSheet } from '@/components/sheets/BackSheet';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { toggled } from '@/core/utils/lists';
import { useDispatch, useFields } from '@/state/hooks';
import { setSelectedProductFilter } from '../state';
import { useProductGroups } from './useProductGroups';

/** Selects the product groups for the list of the worst products. */
export const ProductFilter = () => {
  const dispatch = useDispatch();
  const { selectedProductFilter } = useFields('cSatState', 'selectedProductFilter');
  const [chosen, setChosen] = useState(selectedProductFilter);
  const { request, names } = useProductGroups();

  const apply = () => {
    dispatch(setSelectedProductFilter(chosen));
    navigateBack();
  };

  return (
    <BackSheet title={getText('selectFilter')} testID="goToHome" flexValue={1}>
      <Answer request={request} isNothing={() => false} errorText={NO_DATA}>
        {() => (
          <>
            <FlatList
              testID="flatlist-component"
              data={names}
              keyExtractor={(name) => name}
              style={styles.list}
              ListEmptyComponent={<NoDataAvailable />}
              renderItem={({ item, index }) => (
                <View style={[styles.row, index > 0 && styles.divided]}>
                  <CText look="value" textMessage={item} numberOfLines={1} style={styles.name} />
                  <CCheckbox
                    name={item}
                    isCheck={chosen.includes(item)}
                    onCheckboxPress={() => setChosen(toggled(chosen, item))}
                  />
                </View>
              )}
            />
            <View style={styles.button}>
              <CButton testID="Apply" buttonText={getText('Apply')} onButtonClick={apply} />
            </View>
          </>
        )}
      </Answer>
    </BackSheet>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  divided: { borderTopWidth: 1, borderColor: colors.dividerColor },
  name: { flex: 1 },
  button: { paddingVertical: 12, paddingHorizontal: 20 },
});
