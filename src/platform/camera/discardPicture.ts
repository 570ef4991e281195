import { File } from 'expo-file-system';

/** Removes a picture that the camera has left in the cache. */
export function discardPicture(uri: string) {
  try {
    new File(uri).delete();
  } catch {
    // The system has cleared the cache already.
  }
}
