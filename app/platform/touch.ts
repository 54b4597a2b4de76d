import type { GestureResponderEvent } from 'react-native';

let last = { x: 0, y: 0, at: 0 };

/** Where the finger last came down, and when. */
export const getLastTouch = () => last;

/** The phone's back key counts as a touch. */
export const noteKey = () => {
  last = { ...last, at: Date.now() };
};

/** For the view around all screens, which notes each touch and leaves it to the buttons. */
export const touchNotes = {
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
    last = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: Date.now() };
    return false;
  },
};

/** Phones finish a press even if something covers the button meanwhile. */
export const whenLetGo = (run: () => void) => run();
