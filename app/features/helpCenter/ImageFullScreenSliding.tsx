import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { KeptImage } from '@/components/files/KeptImage';
import { ScreenModal } from '@/components/sheets/ScreenModal';
import { useCover } from '@/components/sheets/SheetFrame';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

interface Props {
  addresses: string[];
  /** The index of the first photo. */
  start: number;
  onClose: () => void;
}

/** Shows photos in full screen. A swipe shows the next one. */
export const ImageFullScreenSliding = ({ addresses, start, onClose }: Props) => {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [position, setPosition] = useState(start);
  useCover(true);
  return (
    <ScreenModal statusBarTranslucent animationType="fade" onClose={onClose}>
      <View style={styles.screen}>
        <FlatList
          horizontal
          pagingEnabled
          data={addresses}
          keyExtractor={(address) => address}
          initialScrollIndex={start}
          getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={50}
          onScroll={({ nativeEvent }) =>
            setPosition(Math.round(nativeEvent.contentOffset.x / width))
          }
          renderItem={({ item }) => (
            <KeptImage address={item} resizeMode="contain" style={{ width, height }} />
          )}
        />
        <View style={[styles.footer, { paddingBottom: bottom + 12 }]}>
          <CText
            look="strong"
            testID="imageFooter"
            color={colors.whiteColor}
            textMessage={`${position + 1} / ${addresses.length}`}
          />
        </View>
        <IconButton
          testID="closeImages"
          name={getText('Close')}
          icon={Images.images.hoc.close}
          size={24}
          onPress={onClose}
          style={[styles.close, { top: top + 8 }]}
        />
      </View>
    </ScreenModal>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.blackColor },
  footer: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    alignItems: 'center',
    paddingTop: 12,
    backgroundColor: `${colors.blackColor}a0`,
  },
  close: { position: 'absolute', right: 8, width: 48, height: 48 },
});
