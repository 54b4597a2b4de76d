import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';

/** In place of the home's figures while they come. */
export const Syncing = ({ testID }: { testID?: string }) => (
  <View style={styles.place}>
    <CText look="hint" textMessage={getText('syncData')} />
    <Loader testID={testID} />
  </View>
);

const styles = StyleSheet.create({ place: { alignItems: 'center', paddingTop: 12 } });
