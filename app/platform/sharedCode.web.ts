/** tools/webBuild.ts keeps this script from running by itself. */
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

/** Fetches what the code of several features needs: it comes before the first of them. */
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
