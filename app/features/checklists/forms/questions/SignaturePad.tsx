import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { isIOS } from '@/core/constants/shared';
import { colors } from '@/core/theme';
import { useHold } from '../JumpList';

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
  const hold = useHold();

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

  const start = (event: GestureResponderEvent) => {
    isDown.current = true;
    if (isIOS) hold(true);
    onStart();
    setStrokes((drawn) => [...drawn, `M${pointOf(event)}`]);
    // Android's lists would take the finger over when it moves up or down.
    return true;
  };
  const end = () => {
    isDown.current = false;
    if (isIOS) hold(false);
    setStrokes((drawn) => [...drawn]);
  };

  return (
    <View
      testID="signature"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={(event) =>
        setStrokes((drawn) => [...drawn.slice(0, -1), `${drawn.at(-1)} L${pointOf(event)}`])
      }
      onResponderRelease={end}
      onResponderTerminate={end}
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
