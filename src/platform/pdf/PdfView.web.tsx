import { useEffect, useEffectEvent, useRef } from 'react';

import { files } from '@/platform/files/files';

import type { PdfViewProps } from './PdfViewProps';

const roomStyle = { flex: 1, overflow: 'auto' } as const;

/** A document as wide as its room. Its pages scroll. */
export function PdfView({ path, onError }: PdfViewProps) {
  const room = useRef<HTMLDivElement>(null);
  const report = useEffectEvent(onError);

  useEffect(() => {
    let isWanted = true;
    drawPages(path, room.current!, () => isWanted).catch(() => isWanted && report());
    return () => void (isWanted = false);
  }, [path]);

  return <div ref={room} style={roomStyle} />;
}

async function drawPages(path: string, room: HTMLElement, isWanted: () => boolean) {
  const [library, worker, address] = await Promise.all([
    import('pdfjs-dist/legacy/build/pdf.mjs'),
    // Given here, the library needs no file of its own beside the app.
    import('pdfjs-dist/legacy/build/pdf.worker.mjs'),
    files.addressOf(path),
  ]);
  Object.assign(globalThis, { pdfjsWorker: worker });
  const document = await library.getDocument({ url: address }).promise;
  room.replaceChildren();
  for (let number = 1; number <= document.numPages && isWanted(); number++) {
    const page = await document.getPage(number);
    const scale = (room.clientWidth * devicePixelRatio) / page.getViewport({ scale: 1 }).width;
    const viewport = page.getViewport({ scale });
    const canvas = Object.assign(window.document.createElement('canvas'), {
      width: viewport.width,
      height: viewport.height,
    });
    Object.assign(canvas.style, { display: 'block', width: '100%' });
    room.append(canvas);
    await page.render({ canvas, viewport }).promise;
  }
}
