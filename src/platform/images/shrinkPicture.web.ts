import { type ShrinkPicture, sizeWithin } from './pictureLimits';

export const shrinkPicture: ShrinkPicture = async (uri, limits) => {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const size = sizeWithin(picture, limits);
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, size.width, size.height);
  picture.close();

  const dataUrl = canvas.toDataURL('image/jpeg', limits.quality);
  const jpeg = await (await fetch(dataUrl)).blob();
  const base64 = limits.includeBase64 ? dataUrl.split(',')[1] : undefined;
  return { ...size, uri: URL.createObjectURL(jpeg), fileSize: jpeg.size, base64 };
};
