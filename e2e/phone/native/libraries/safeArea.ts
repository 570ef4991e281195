import { SCREEN } from '../../device/Layout';
import { constants, type NativeLibrary } from '../NativeLibrary';

const metrics = { frame: { x: 0, y: 0, ...SCREEN }, insets: { top: 24, bottom: 24, left: 0, right: 0 } };

export const safeArea: NativeLibrary = ({ screen }) => ({
  modules: { RNCSafeAreaContext: constants({ initialWindowMetrics: metrics }) },
  views: {
    RNCSafeAreaProvider: {
      onProps: (view, before) => before ?? screen.send(view, 'topInsetsChange', metrics),
    },
  },
});
