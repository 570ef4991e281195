/** Of the browsers only Safari reads HEIC; in the others this rejects. */
export async function convertToJpeg(path: string): Promise<string> {
  const picture = await createImageBitmap(await (await fetch(path)).blob());
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  picture.close();
  return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality: 1 }));
}
