/** How each kind of file begins. */
const SIGNATURES = { png: '\x89PNG', jpg: '\xff\xd8\xff', gif: 'GIF8', webp: 'RIFF' };

/** The picture in a data URL. Nothing where it holds something else. */
export function pictureIn(dataUrl: unknown) {
  const [, content = ''] = /^data:image\/(?:png|jpe?g|gif|webp);base64,(\S+)$/.exec(String(dataUrl)) ?? [];
  const bytes = Buffer.from(content, 'base64');
  const [extension] =
    Object.entries(SIGNATURES).find(([, start]) => bytes.toString('latin1', 0, start.length) === start) ?? [];
  return extension ? { bytes, extension } : undefined;
}
