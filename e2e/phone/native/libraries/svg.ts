import type { NativeLibrary } from '../NativeLibrary';

export const svg: NativeLibrary = () => ({ modules: { RNSVGRenderableModule: {}, RNSVGSvgViewModule: {} } });
