import { useSound } from '@/components/audio/useSound';
import { soundFiles, type SoundName } from '@/theme/soundFiles';

/** One short sound, which ends with its owner. Asked to play while it plays, it just goes on. */
export function useQuizSound(name: SoundName) {
  const { play, pause, stop } = useSound(soundFiles[name]);
  return { playAudio: play, pauseAudio: pause, stopAudio: stop };
}
