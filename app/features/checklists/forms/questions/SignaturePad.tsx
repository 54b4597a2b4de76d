import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/core/theme';

export const PAD_HEIGHT = 200;

export interface PadControl {
  clear: () => void;
  /** A PNG in base64; nothing while the paper is blank. */
  read: () => Promise<string | undefined>;
}

interface Props {
  ref: Ref<PadControl>;
  onStart: () => void;
  /** The pen is lifted. */
  onStroke: () => void;
}

/** Paper that is written on with a finger or a mouse. */
export const SignaturePad = ({ ref, onStart, onStroke }: Props) => {
  const picture = useRef<Svg>(null);
  const [strokes, setStrokes] = useState<string[]>([]);
  const isDown = useRef(false);

  // Once the last of a stroke is drawn, which may be after the pen is lifted.
  useEffect(() => {
    if (!isDown.current && strokes.length > 0) onStroke();
  }, [strokes]);

  useImperativeHandle(ref, () => ({
    clear: () => setStrokes([]),
    read: async () => {
      // A tap leaves nothing.
      const isBlank = !strokes.some((stroke) => stroke.includes('L'));
      if (isBlank) return undefined;
      return new Promise((resolve) => picture.current?.toDataURL(resolve));
    },
  }));

  const pointOf = ({ nativeEvent }: GestureResponderEvent) =>
    `${Math.round(nativeEvent.locationX)},${Math.round(nativeEvent.locationY)}`;

  return (
    <View
      testID="signature"
      onStartShouldSetResponder={() => true}
      // A list around it must not scroll away under the pen.
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        isDown.current = true;
        onStart();
        setStrokes((drawn) => [...drawn, `M${pointOf(event)}`]);
      }}
      onResponderMove={(event) =>
        setStrokes((drawn) => [...drawn.slice(0, -1), `${drawn.at(-1)} L${pointOf(event)}`])
      }
      onResponderRelease={() => {
        isDown.current = false;
        setStrokes((drawn) => [...drawn]);
      }}
      style={[styles.pad, stayPut]}
    >
      <Svg ref={picture} width="100%" height={PAD_HEIGHT} style={styles.picture}>
        {strokes.length > 0 ? <Rect width="100%" height="100%" fill={colors.white} /> : null}
        {strokes.map((stroke, index) => (
          <Path
            key={index}
            d={stroke}
            fill="none"
            stroke={colors.black}
            strokeWidth={4}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
      </Svg>
    </View>
  );
};

/** For browsers, which scroll by themselves. */
const stayPut = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  pad: { height: PAD_HEIGHT },
  // Places are told within what is touched: that is to be the whole pad.
  picture: { pointerEvents: 'none' },
});
