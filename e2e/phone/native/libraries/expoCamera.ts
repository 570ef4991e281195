import { randomUUID } from 'node:crypto';

import type { Props } from '../../device/NativeView';
import { GRANTED, type NativeLibrary } from '../NativeLibrary';

const STARTING_MS = 100;
/** Until there is a first picture, and a film could be kept. */
const FIRST_PICTURE_MS = 500;
const SOUND_BITS = 128_000;
const FULL_BITS = 17_000_000;

interface FilmOptions {
  /** In seconds; 0 is no limit. */
  maxDuration: number;
  maxFileSize: number;
}

/** The camera is allowed and ready in a moment. It is held upright, and sees no codes. */
export const expoCamera: NativeLibrary = ({ clock, files }) => {
  let endFilm = () => {};

  /** A function of the view. Stopping, a limit or another camera ends the film. */
  function record(this: { props: Props }, { maxDuration, maxFileSize }: FilmOptions) {
    const { mode, videoBitrate = FULL_BITS } = this.props;
    const bytesPerMs = (videoBitrate + SOUND_BITS) / 8000;
    const longest = Math.min(1000 * maxDuration || Infinity, maxFileSize / bytesPerMs || Infinity);
    const startedAt = clock.now;

    return new Promise((resolve, reject) => {
      if (mode !== 'video') return reject(new Error('Starting video recording failed'));
      const timer = Number.isFinite(longest) ? clock.after(longest, () => endFilm()) : 0;
      endFilm = () => {
        clock.cancel(timer);
        endFilm = () => {};
        const length = clock.now - startedAt;
        if (length < FIRST_PICTURE_MS) return reject(new Error('Video recording failed: Unknown error'));
        const uri = `file:///cache/Camera/${randomUUID()}.mp4`;
        files.set(uri, Buffer.alloc(Math.round(length * bytesPerMs)));
        resolve({ uri });
      };
    });
  }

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
        ViewPrototypes: { ExpoCamera: { takePicture, record, stopRecording: async () => endFilm() } },
      },
    },
    views: {
      ViewManagerAdapter_ExpoCamera: {
        onProps(view, before) {
          const isOtherCamera = before?.facing !== view.props.facing;
          if (before && isOtherCamera) endFilm();
          if (isOtherCamera) clock.after(STARTING_MS, () => view.reactProps.onCameraReady?.());
        },
      },
    },
  };
};
