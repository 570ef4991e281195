import { deflateSync } from 'node:zlib';

import type { Picture } from './makeCanvas';

const POINTS_PER_PIXEL = 0.6;

/** A PDF with each picture as a page. It is put together as text, one character a byte. */
export function pdfOf(pictures: Picture[]) {
  const stream = (entries: string, data: string) =>
    `<<${entries}/Length ${data.length}>>\nstream\n${data}\nendstream`;
  // Objects count from 1: the catalogue, the list of pages, then three for each page.
  const pageId = (index: number) => 3 + 3 * index;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pictures.length}/Kids[${pictures.map((_, i) => `${pageId(i)} 0 R`).join(' ')}]>>`,
    ...pictures.flatMap(({ width, height, pixels }, i) => {
      const [across, down] = [width, height].map((side) => Math.round(side * POINTS_PER_PIXEL));
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${across} ${down}]/Contents ${pageId(i) + 1} 0 R` +
          `/Resources<</XObject<</Sheet ${pageId(i) + 2} 0 R>>>>>>`,
        stream('', `${across} 0 0 ${down} 0 0 cm /Sheet Do`),
        stream(
          `/Subtype/Image/Width ${width}/Height ${height}/ColorSpace/DeviceRGB/BitsPerComponent 8/Filter/FlateDecode`,
          deflateSync(pixels).toString('latin1'),
        ),
      ];
    }),
  ];

  let file = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((object, i) => {
    index += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
  });
  const trailer = `trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`;
  return new Uint8Array(Buffer.from(file + index + trailer, 'latin1'));
}
