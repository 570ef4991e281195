import { files } from '@/platform/files/files';

/** Turns the path of an offline copy into what a view can load. */
export const NativeAdapter = {
  getFileBase64: (path: string) => files.readBase64(path),
  getVideoUrl: (path: string) => files.addressOf(path),
  /** A package is stored file by file, as it is served: the copy of its start page is ready to open. */
  getInteractivePackageUrl: (startPagePath: string) => files.addressOf(startPagePath),
};
