import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { Chips } from '@/components/inputs/Chips';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Nothing } from '@/components/lists/Answer';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { handleRecordUserInteractionForButtonClick, recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';

interface Choice {
  title: string;
  chips: readonly string[];
  selected: readonly string[];
  onPress: (chip: string) => void;
  /** The request that loads the chips, if there is one. */
  request?: Requested<unknown>;
}

interface Props {
  /** The selected store, if it can be changed; "" for all. */
  store?: string;
  choices: Choice[];
  onApply: () => void;
  /** For analytics. */
  feature: string;
}

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.part}>
    <CText look="subtitle" role="heading" textMessage={title} />
    {children}
  </View>
);

/** Whether the employee can choose among several stores. */
export const useChoosesStore = () => {
  const { userType } = useFields('homeState', 'userType');
  return userType === AppConstants.DM || userType === AppConstants.CORPORATE;
};

/** The filters of a list of requests. Nothing changes until "Apply Filter" is pressed. */
export const ReportFilter = ({ store, choices, onApply, feature }: Props) => {
  const apply = () => {
    onApply();
    handleRecordUserInteractionForButtonClick(getText('filterBy'), getText('ApplyFilter'), feature);
    navigateBack();
  };
  const chooseStore = () => {
    recordClick(store || getText('select'), feature);
    navigate(NAVIGATION.STORE_SELECTION);
  };

  return (
    <ScrollScreenContainerHOC>
      <View style={styles.sheet}>
        <BackTitle title={getText('filterBy')} feature={feature} />
        {store === undefined ? null : (
          <Part title={getText('store')}>
            <SelectionPressBar
              testID="storeField"
              value={store}
              placeholderText={getText('select')}
              action={chooseStore}
            />
          </Part>
        )}
        {choices.map(({ title, onPress, request, ...chips }) => (
          <Part key={title} title={title}>
            {request && chips.chips.length === 0 ? (
              <Nothing request={request} />
            ) : (
              <Chips
                {...chips}
                onPress={(chip) => {
                  recordClick(chip, feature);
                  onPress(chip);
                }}
              />
            )}
          </Part>
        ))}
        <CButton
          testID="applyFilterBtn"
          buttonText={getText('ApplyFilter')}
          onButtonClick={apply}
        />
      </View>
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 20, padding: 20, paddingTop: 8 },
  part: { gap: 10 },
});
