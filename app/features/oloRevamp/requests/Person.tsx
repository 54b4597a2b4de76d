import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  role?: string | null;
  name?: string | null;
}

/** A name and a role. The role is cut first if there is no room for both. */
export const Person = ({ role, name }: Props) => (
  <View style={styles.line}>
    {role ? (
      <CText
        look="value"
        textMessage={name ? `${role} -\u00a0` : role}
        numberOfLines={1}
        style={styles.part}
      />
    ) : null}
    {name || !role ? (
      <CText look="value" textMessage={name || 'NA'} numberOfLines={2} style={styles.part} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  part: { maxWidth: '100%' },
});
