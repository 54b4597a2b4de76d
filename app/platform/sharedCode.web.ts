/** tools/webBuild.ts gives this script a type that browsers don't run. */
const LATER = 'script[type="later"]';

const run = (src: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.onload = () => resolve();
    script.onerror = reject;
    script.src = src;
    document.head.append(script);
  });

let loading: Promise<void> | undefined;

/** Loads the code that several features share. Must run before their own code. */
export const loadSharedCode = () => {
  const src = document.querySelector<HTMLScriptElement>(LATER)?.src;
  if (src && !loading) {
    loading = run(src);
    loading.catch(() => {
      loading = undefined;
    });
  }
  return loading;
};
