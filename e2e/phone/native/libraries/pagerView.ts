import type { NativeLibrary } from '../NativeLibrary';

export const pagerView: NativeLibrary = ({ screen }) => ({
  views: {
    RNCViewPager: {
      onCommand(view, command, [position]) {
        if (command.startsWith('setPage')) screen.send(view, 'topPageSelected', { position });
      },
    },
  },
});
