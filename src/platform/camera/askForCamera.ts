import { Camera } from 'expo-camera';

/** Whether the app may use the camera; the user is asked where that is open. Never rejects. */
export async function askForCamera() {
  // Asking pauses an Android app for a moment, even where the answer is known.
  const known = await Camera.getCameraPermissionsAsync().catch(() => undefined);
  if (known?.granted) return true;
  const answer = await Camera.requestCameraPermissionsAsync().catch(() => undefined);
  return !!answer?.granted;
}
