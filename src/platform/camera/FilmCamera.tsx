import { CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { files } from '@/platform/files/files';
import { setMicrophoneOpen } from '@/platform/recorder/microphone';

import type { FilmCameraProps } from './FilmCameraProps';

/**
 * As much as a video call has: people and what they do can be recognised. With its sound, at most 156 kbit/s, a film
 * of two minutes stays below 10 MB.
 */
const BITS_PER_SECOND = 500_000;

/**
 * A live picture that can be filmed, small enough to be sent. It fills its parent, which needs a size, and takes the
 * permissions for camera and microphone for granted.
 */
export function FilmCamera({ ref, type, onCameraReady, onMountError }: FilmCameraProps) {
  const camera = useRef<CameraView>(null);

  // Videos on the screen behind would be heard in the film.
  useEffect(() => {
    setMicrophoneOpen(true);
    return () => setMicrophoneOpen(false);
  }, []);

  useImperativeHandle(ref, () => ({
    async film({ seconds, bytes = 0 }) {
      const film = await camera.current?.recordAsync({ maxDuration: seconds, maxFileSize: bytes });
      if (!film) throw new Error('The camera is not running.');
      return { uri: film.uri, fileName: '', type: 'video/mp4', fileSize: await files.sizeOf(film.uri) };
    },
    stop: () => camera.current?.stopRecording(),
  }));

  return (
    <CameraView
      ref={camera}
      style={styles.camera}
      mode="video"
      videoQuality="480p"
      videoBitrate={BITS_PER_SECOND}
      facing={type}
      onCameraReady={onCameraReady}
      onMountError={onMountError}
    />
  );
}

const styles = StyleSheet.create({ camera: { flex: 1 } });
