import * as names from './base/fileNames';
import { formatBytes } from './base/formatBytes';
import { guidGenerator } from './base/guidGenerator';
import { capitalizeOrEmpty } from './base/words';
import { downloadAttachment } from './files/downloadAttachment';
import { downloadToDevice, saveToDevice } from './files/downloadToDevice';
import { getFileIconFromExtension, getSVGDocumentTypeExtension } from './files/fileIcons';
import * as urls from './files/fileUrls';
import { getAvailableAdaptiveStreams } from './files/getAvailableAdaptiveStreams';
import { getResumableUploadInfo } from './files/getResumableUploadInfo';
import { getTimestampForFileExport } from './files/getTimestampForFileExport';
import { isDocumentType } from './files/isDocumentType';
import { mayDownload } from './files/mayDownload';
import {
  convertHeicToJpg,
  getDocumentPickerFileResponse,
  getImagePickerFileResponse,
} from './files/pickedFiles';

export const FileUtils = {
  ...names,
  ...urls,
  isDocumentType,
  capitalizeFirstLetter: capitalizeOrEmpty,
  getFileIconFromExtension,
  getSVGDocumentTypeExtension,
  guidGenerator,
  formatBytes,
  getTimestampForFileExport,
  mayDownload,
  downloadAttachment,
  downloadToDevice,
  saveToDevice,
  getAvailableAdaptiveStreams,
  getResumableUploadInfo,
  getImagePickerFileResponse,
  getDocumentPickerFileResponse,
  convertHeicToJpg,
};
