import { StyleSheet, type TextStyle } from 'react-native';
import STYLES from 'react-native/Libraries/Components/View/ReactNativeStyleAttributes';
import config from '../app.config';

interface Element {
  type: string;
  props: { style?: TextStyle; testID?: string };
  children: Node[] | null;
}
type Node = Element | string;

/** Units and keywords that only browsers support. */
const OF_BROWSERS =
  /\d(px|r?em|v[hw])$|^calc|^(fixed|sticky|block|grid|inline.*|inherit|initial|unset|(fit|m..)-content)$/;

const FONTS = JSON.stringify(config.plugins);

const isKnown = ([name, value]: [string, unknown]) => {
  if (value === undefined) return true;
  // Each weight has a font file. Android would draw it even bolder.
  if (name === 'fontWeight') return false;
  if (name === 'fontFamily') return FONTS.includes(`"${value}"`);
  const style = STYLES[name];
  const isTaken = typeof style === 'object' && style.process ? style.process(value) != null : style;
  return Boolean(isTaken) && !OF_BROWSERS.test(String(value));
};

/**
 * Finds what phones can't render. Texts outside a `Text` crash the app, invalid styles are ignored.
 */
export const getFaults = (node: Node | Node[] | null, parent = 'View'): string[] => {
  if (node === null) return [];
  if (Array.isArray(node)) return node.flatMap((one) => getFaults(one, parent));
  if (typeof node === 'string') {
    return parent === 'Text' ? [] : [`"${node}" lies in a ${parent}`];
  }
  const { type, props, children } = node;
  const unknown = Object.entries(StyleSheet.flatten(props.style) ?? {}).filter(
    (style) => !isKnown(style),
  );
  return [
    ...unknown.map(([name, value]) => `${type} has the style ${name}: ${value}`),
    ...getFaults(children, type),
  ];
};
