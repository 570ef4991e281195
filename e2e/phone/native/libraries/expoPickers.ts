import { randomUUID } from 'node:crypto';

import { letPickerLeave } from '../leavingPicker';
import { GRANTED, type NativeLibrary } from '../NativeLibrary';

/** Camera, library and document picker hand over what the stop `picks`. Without that, the user backs out. */
export const expoPickers: NativeLibrary = (phone) => {
  async function pick(folder = 'file:///picked') {
    letPickerLeave(phone);
    if (!phone.picks) return { canceled: true, assets: null };
    const { name, mimeType, size } = phone.picks;
    const uri = `${folder}/${randomUUID()}${name.slice(name.lastIndexOf('.'))}`;
    phone.files.set(uri, Buffer.alloc(size));
    const media = { fileName: name, fileSize: size, type: mimeType.split('/')[0], width: 800, height: 600 };
    return { canceled: false, assets: phone.engine.Array.of({ uri, mimeType, name, size, ...media }) };
  }

  return {
    expoModules: {
      ExpoDocumentPicker: {
        getDocumentAsync({ copyToCacheDirectory }: { copyToCacheDirectory: boolean }) {
          if (phone.platform === 'ios') return pick();
          if (copyToCacheDirectory) phone.fault('the app stands still while Android copies the chosen file');
          return pick('content://documents');
        },
      },
      ExponentImagePicker: {
        requestCameraPermissionsAsync: async () => GRANTED,
        launchCameraAsync({ mediaTypes }: { mediaTypes: string[] }) {
          if (phone.platform === 'android' && mediaTypes.includes('videos'))
            phone.fault(
              "Android's camera films in full quality: ten seconds are too large to be sent as proof",
            );
          return pick();
        },
        launchImageLibraryAsync: () => pick(),
      },
    },
  };
};
