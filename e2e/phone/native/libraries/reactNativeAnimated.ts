import { FRAME_MS } from '../../device/Clock';
import type { NativeLibrary } from '../NativeLibrary';

const SPRING_MS = 300;

interface Animation {
  frames?: number[];
  toValue?: number;
  iterations?: number;
}

type OnEnd = (result: { finished: boolean; value?: number }) => void;

/** Animations of the native driver move nothing here: they only take their time. */
export const reactNativeAnimated: NativeLibrary = ({ clock }) => {
  const running = new Map<number, () => void>();
  const module = {
    startAnimatingNode(id: number, _node: number, { frames, toValue, iterations }: Animation, onEnd: OnEnd) {
      if (iterations === -1) return;
      const timer = clock.after(frames ? frames.length * FRAME_MS : SPRING_MS, () => {
        running.delete(id);
        onEnd({ finished: true, value: toValue });
      });
      running.set(id, () => {
        running.delete(id);
        clock.cancel(timer);
        clock.after(0, () => onEnd({ finished: false }));
      });
    },
    stopAnimation: (id: number) => running.get(id)?.(),
  };
  return { modules: { NativeAnimatedModule: module, NativeAnimatedTurboModule: module } };
};
