declare module 'sql.js/dist/sql-wasm-inline' {
  export { default } from 'sql.js';
}

declare module 'react-native/Libraries/Components/View/ReactNativeStyleAttributes' {
  const styles: Record<string, true | { process?: (value: unknown) => unknown } | undefined>;
  export default styles;
}
