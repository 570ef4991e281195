import { sandboxAddress } from '../../../../sandbox/edition';
import type { NativeView } from '../../device/NativeView';
import type { NativeLibrary } from '../NativeLibrary';

/** The system's web view gives up by itself. */
const PATIENCE_MS = 60_000;

/** A page of the sandbox is asked for, but its scripts don't run: a stop speaks for it with `pageSays`. */
export const webView: NativeLibrary = ({ clock, network, screen }) => {
  async function load(view: NativeView) {
    const { uri, baseUrl } = view.props.newSource;
    const page = { url: uri ?? baseUrl, title: '', loading: false, canGoBack: false, canGoForward: false };
    const fail = () => screen.send(view, 'topLoadingError', { ...page, code: -8, description: 'No answer' });
    screen.send(view, 'topLoadingStart', { ...page, loading: true });

    if (uri?.startsWith(sandboxAddress.origin)) {
      const limit = clock.after(PATIENCE_MS, fail);
      const answer = await network.request(uri).catch(fail);
      clock.cancel(limit);
      if (!answer) return;
      if (answer.status >= 400) screen.send(view, 'topHttpError', { ...page, statusCode: answer.status });
    }
    screen.send(view, 'topLoadingFinish', page);
  }

  return {
    modules: { RNCWebViewModule: { isFileUploadSupported: async () => true } },
    views: {
      RNCWebView: {
        onProps: (view, before) =>
          JSON.stringify(view.props.newSource) !== JSON.stringify(before?.newSource) && load(view),
        onCommand: (view, command) => command === 'reload' && load(view),
      },
    },
  };
};
