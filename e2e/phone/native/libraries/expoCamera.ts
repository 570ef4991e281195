import { randomUUID } from 'node:crypto';

import { GRANTED, type NativeLibrary } from '../NativeLibrary';

const STARTING_MS = 100;

/** The camera is allowed and ready in a moment. It is held upright, and sees no codes. */
export const expoCamera: NativeLibrary = ({ clock, files }) => {
  async function takePicture() {
    const uri = `file:///camera/${randomUUID()}.jpg`;
    files.set(uri, Buffer.from([0xff, 0xd8, 0xff, 0xd9]));
    return { uri, width: 480, height: 640, format: 'jpg' };
  }

  return {
    expoModules: {
      ExpoCamera: {
        Picture: class {},
        getCameraPermissionsAsync: async () => GRANTED,
        ViewPrototypes: { ExpoCamera: { takePicture } },
      },
    },
    views: {
      ViewManagerAdapter_ExpoCamera: {
        onProps(view, before) {
          if (!before) clock.after(STARTING_MS, () => view.reactProps.onCameraReady?.());
        },
      },
    },
  };
};
