import type { NativeView } from '../../device/NativeView';
import type { NativeLibrary } from '../NativeLibrary';

export const lottie: NativeLibrary = ({ clock, screen }) => {
  function play(view: NativeView) {
    const { loop, sourceJson, speed } = view.props;
    if (loop) return;
    const { ip, op, fr } = JSON.parse(sourceJson) as { ip: number; op: number; fr: number };
    const ms = (1000 * (op - ip)) / fr / (speed ?? 1);
    clock.after(ms, () => screen.send(view, 'topAnimationFinish', { isCancelled: false }));
  }

  return {
    views: {
      LottieAnimationView: {
        onProps: (view, before) => !before && view.props.autoPlay && play(view),
        onCommand: (view, command) => command === 'play' && play(view),
      },
    },
  };
};
