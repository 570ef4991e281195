import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

/** Every picture loads, and isn't asked for. */
export const expoImage: NativeLibrary = ({ platform, fault, network }) => {
  const shown = new Map<number, string>();
  return {
    expoModules: {
      ExpoImage: { Image: class extends Emitter {} },
      ExpoImageManipulator: { Context: class extends Emitter {} },
    },
    views: {
      ViewManagerAdapter_ExpoImage: {
        onProps({ tag, reactProps: { source, onLoad, allowDownscaling } }) {
          if (platform === 'android' && allowDownscaling === false)
            fault('Android ends the app if this picture has more than 26 megapixels');
          const url = source?.[0]?.uri;
          if (!url || shown.get(tag) === url) return;
          shown.set(tag, url);
          if (platform === 'android' && url.startsWith('/'))
            fault(`Android looks for ${url} among the app's own pictures`);
          network.checkAddress(url);
          onLoad?.({ nativeEvent: { cacheType: 'none', source: { url, width: 640, height: 360 } } });
        },
      },
    },
  };
};
