import { randomUUID } from 'node:crypto';

import { GRANTED, type NativeLibrary } from '../NativeLibrary';

/** Camera, library and document picker hand over what the stop `picks`. Without that, the user backs out. */
export const expoPickers: NativeLibrary = (phone) => {
  async function pick() {
    if (!phone.picks) return { canceled: true, assets: null };
    const { name, mimeType, size } = phone.picks;
    const uri = `file:///picked/${randomUUID()}${name.slice(name.lastIndexOf('.'))}`;
    phone.files.set(uri, Buffer.alloc(size));
    const media = { fileName: name, fileSize: size, type: mimeType.split('/')[0], width: 800, height: 600 };
    return { canceled: false, assets: phone.engine.Array.of({ uri, mimeType, name, size, ...media }) };
  }

  return {
    expoModules: {
      ExpoDocumentPicker: { getDocumentAsync: pick },
      ExponentImagePicker: {
        requestCameraPermissionsAsync: async () => GRANTED,
        launchCameraAsync: pick,
        launchImageLibraryAsync: pick,
      },
    },
  };
};
