import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { fontScaling } from '@/core/utils';

interface Props {
  text: string;
  /** The number of lines at first. */
  minimum?: number;
  /** The number of additional lines for each tap. */
  step?: number;
}

const LINE = fontScaling(22);

/** A long text that is expanded step by step. */
export const ExpandableText = ({ text, minimum = 1, step = 5 }: Props) => {
  const [limit, setLimit] = useState(minimum);
  const [total, setTotal] = useState<number>();
  const isCut = total !== undefined && limit < total;

  // Browsers don't report lines, so they are computed from the height of the first layout.
  const count = ({ nativeEvent }: LayoutChangeEvent) =>
    setTotal((known) => known ?? Math.round(nativeEvent.layout.height / LINE));

  return (
    <View>
      <CText
        look="message"
        testID="expandableText"
        textMessage={text}
        numberOfLines={isCut ? limit : undefined}
        onLayout={count}
        style={styles.text}
      />
      {isCut || limit > minimum ? (
        <Touchable style={styles.more} onPress={() => setLimit(isCut ? limit + step : minimum)}>
          <CText
            look="link"
            textMessage={isCut ? getText('viewMore') : getText('viewLess')}
            style={styles.link}
          />
        </Touchable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  text: { lineHeight: LINE },
  more: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  link: { fontSize: fontScaling(16), letterSpacing: 1, textDecorationLine: 'underline' },
});
