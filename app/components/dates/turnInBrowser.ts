import { Platform, type ScrollView } from 'react-native';

/** How far a list moves on after it was released, as milliseconds at its last speed. */
const ROLL = 120;

/**
 * Makes a list in a browser scroll like a phone's wheel: with momentum, by mouse, and row by row.
 */
export const turnInBrowser = (list: ScrollView | null, rowHeight: number) => {
  if (Platform.OS !== 'web' || !list) return undefined;
  const node = list.getScrollableNode() as unknown as HTMLElement;
  // Otherwise the browser adjusts the scroll position when rows change their font size.
  node.style.setProperty('overflow-anchor', 'none');
  let grip: { y: number; top: number } | undefined;
  let last = { y: 0, at: 0 };
  let speed = 0;

  const grab = (event: MouseEvent) => {
    event.preventDefault();
    grip = { y: event.clientY, top: node.scrollTop };
    last = { y: event.clientY, at: event.timeStamp };
    speed = 0;
    // Snapping would stop the movement at each row.
    node.style.scrollSnapType = 'none';
  };
  const move = (event: MouseEvent) => {
    if (!grip) return;
    node.scrollTop = grip.top + grip.y - event.clientY;
    speed = (last.y - event.clientY) / Math.max(1, event.timeStamp - last.at);
    last = { y: event.clientY, at: event.timeStamp };
  };
  const letGo = (event: MouseEvent) => {
    if (!grip) return;
    grip = undefined;
    const isStill = event.timeStamp - last.at > 50;
    const row = Math.round((node.scrollTop + (isStill ? 0 : speed * ROLL)) / rowHeight);
    node.scroll({ top: row * rowHeight, behavior: 'smooth' });
  };
  const snap = () => {
    if (!grip) node.style.scrollSnapType = '';
  };

  node.addEventListener('mousedown', grab);
  node.addEventListener('scrollend', snap);
  window.addEventListener('mousemove', move);
  window.addEventListener('mouseup', letGo);
  return () => {
    node.removeEventListener('mousedown', grab);
    node.removeEventListener('scrollend', snap);
    window.removeEventListener('mousemove', move);
    window.removeEventListener('mouseup', letGo);
  };
};
