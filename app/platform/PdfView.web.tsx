import type { PDFPageProxy, RenderTask } from 'pdfjs-dist';
import { type CSSProperties, useEffect, useRef, useState } from 'react';
import type { PdfViewProps } from './PdfView';

/** The library is large, so it is loaded with the first PDF. */
const openPages = async (uri: string, port: Worker) => {
  const [{ getDocument, PDFWorker }, data] = await Promise.all([
    import('pdfjs-dist'),
    fetch(uri).then((file) => file.arrayBuffer()),
  ]);
  const worker = PDFWorker.fromPort({ port });
  const pdf = await getDocument({ data, worker, isEvalSupported: false }).promise;
  return Promise.all(Array.from({ length: pdf.numPages }, (_, index) => pdf.getPage(index + 1)));
};

export const PdfView = ({ uri, onLoad, onError }: PdfViewProps) => {
  const [pages, setPages] = useState<PDFPageProxy[]>([]);

  useEffect(() => {
    let isClosed = false;
    const port = new Worker(new URL('pdfjs-dist/build/pdf.worker.min.mjs', location.href));
    openPages(uri, port).then(
      (opened) => {
        if (isClosed) return;
        setPages(opened);
        onLoad();
      },
      () => isClosed || onError(),
    );
    return () => {
      isClosed = true;
      port.terminate();
    };
  }, [uri]);

  return (
    <div style={styles.pages}>
      {pages.map((page) => (
        <Page key={page.pageNumber} page={page} />
      ))}
    </div>
  );
};

/** Rendered only near the visible area: phones don't have the memory for all pages of a manual. */
const Page = ({ page }: { page: PDFPageProxy }) => {
  const ref = useRef<HTMLCanvasElement>(null);
  const { width, height } = page.getViewport({ scale: 1 });

  useEffect(() => {
    const canvas = ref.current as HTMLCanvasElement;
    let drawing: RenderTask | undefined;
    const draw = () => {
      const scale = (canvas.clientWidth / width) * Math.max(devicePixelRatio, 2);
      const viewport = page.getViewport({ scale });
      canvas.width = viewport.width;
      canvas.height = viewport.height;
      const canvasContext = canvas.getContext('2d') as CanvasRenderingContext2D;
      drawing = page.render({ canvasContext, viewport });
      // Cancelled rendering rejects. Broken pages stay white.
      drawing.promise.catch(() => {});
    };
    const clear = () => {
      drawing?.cancel();
      canvas.width = 0;
    };
    const observer = new IntersectionObserver(
      (changes) => (changes.at(-1)?.isIntersecting ? draw() : clear()),
      { root: canvas.parentElement, rootMargin: '100% 0%' },
    );
    observer.observe(canvas);
    return () => {
      observer.disconnect();
      clear();
    };
  }, [page, width]);

  return (
    <canvas
      ref={ref}
      role="img"
      aria-label={`${page.pageNumber}`}
      style={{ ...styles.page, aspectRatio: width / height }}
    />
  );
};

const styles = {
  pages: { position: 'absolute', inset: 0, overflowY: 'auto', background: '#E4E7EA' },
  page: { display: 'block', width: '100%', marginBottom: 10, background: '#fff' },
} satisfies Record<string, CSSProperties>;
