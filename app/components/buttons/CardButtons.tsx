import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from './CButton';

export interface CardButton
  extends Pick<
    ComponentProps<typeof CButton>,
    'isOutLined' | 'tint' | 'icon' | 'isDisable' | 'loading' | 'isOfflineModeEnabled'
  > {
  testID: string;
  text: string;
  onPress: () => void;
}

/** A row of buttons. */
export const CardButtons = ({ buttons }: { buttons: (CardButton | false)[] }) => {
  const shown = buttons.filter((button) => button !== false);
  if (shown.length === 0) return null;
  return (
    <View style={styles.row}>
      {shown.map(({ text, onPress, ...button }) => (
        <CButton
          key={text}
          isOfflineModeEnabled
          {...button}
          buttonText={text}
          onButtonClick={onPress}
          buttonStyle={styles.button}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, width: 'auto' },
});
