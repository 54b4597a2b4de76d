import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/core/theme';

export const PAD_HEIGHT = 200;

export interface PadControl {
  clear: () => void;
  /** Returns a PNG in Base64; undefined if nothing is drawn. */
  read: () => Promise<string | undefined>;
}

interface Props {
  ref: Ref<PadControl>;
  onStart: () => void;
  /** Called at the end of a stroke. */
  onStroke: () => void;
}

/** A canvas for a finger or a mouse. */
export const SignaturePad = ({ ref, onStart, onStroke }: Props) => {
  const picture = useRef<Svg>(null);
  const [strokes, setStrokes] = useState<string[]>([]);
  const isDown = useRef(false);

  // Called after the last part of the stroke was rendered, which may be later than its end.
  useEffect(() => {
    if (!isDown.current && strokes.length > 0) onStroke();
  }, [strokes]);

  useImperativeHandle(ref, () => ({
    clear: () => setStrokes([]),
    read: async () => {
      // A tap without movement draws nothing.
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
      // Prevents a surrounding list from scrolling while people draw.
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

/** Browsers need this in addition. */
const stayPut = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  pad: { height: PAD_HEIGHT },
  // Positions are relative to the touched element, which must be the canvas.
  picture: { pointerEvents: 'none' },
});
