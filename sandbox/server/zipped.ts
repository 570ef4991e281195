import { crc32 } from 'node:zlib';

/** A file's headers in an archive: little-endian numbers of two or four bytes. */
const numbers = (...fields: [size: 2 | 4, value: number][]) =>
  Buffer.concat(
    fields.map(([size, value]) => {
      const bytes = Buffer.alloc(size);
      bytes.writeUIntLE(value, 0, size);
      return bytes;
    }),
  );

/** 1 January 1980, the first day that the format knows. */
const NO_DATE = 0x21;

/** A ZIP archive of these texts by their paths, not compressed. */
export function zipped(files: Record<string, string>) {
  let offset = 0;
  const entries = Object.entries(files).map(([path, text]) => {
    const [name, content] = [Buffer.from(path), Buffer.from(text)];
    const described = numbers(
      [2, 20],
      [2, 0],
      [2, 0],
      [2, 0],
      [2, NO_DATE],
      [4, crc32(content)],
      [4, content.length],
      [4, content.length],
      [2, name.length],
      [2, 0],
    );
    const local = Buffer.concat([numbers([4, 0x04034b50]), described, name, content]);
    const listed = Buffer.concat([
      numbers([4, 0x02014b50], [2, 20]),
      described,
      numbers([2, 0], [2, 0], [2, 0], [4, 0], [4, offset]),
      name,
    ]);
    offset += local.length;
    return { local, listed };
  });
  const list = Buffer.concat(entries.map(({ listed }) => listed));
  const end = numbers(
    [4, 0x06054b50],
    [2, 0],
    [2, 0],
    [2, entries.length],
    [2, entries.length],
    [4, list.length],
    [4, offset],
    [2, 0],
  );
  return Buffer.concat([...entries.map(({ local }) => local), list, end]);
}
