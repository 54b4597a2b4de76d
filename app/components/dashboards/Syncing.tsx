import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';

/** Shown while the home's figures load. */
export const Syncing = ({ testID }: { testID?: string }) => (
  <View style={styles.place}>
    <CText look="hint" textMessage={getText('syncData')} />
    <Loader testID={testID} />
  </View>
);

const styles = StyleSheet.create({ place: { alignItems: 'center', paddingTop: 12 } });
