import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import { FileUtils } from '@/core/FileUtils';
import type { FileToUpload } from '@/core/upload/describeUpload';
import { texts } from '@/language/texts';
import { Permissions } from '@/platform/permissions/permissions';
import type { FormFile } from '@/platform/transfer/Form';

import { Attachment, FileErrorTypes } from '../../attachment/Attachment';
import { pickDocument } from '../../picker/pickDocument';
import { isRefused } from '../../picker/pickFlows';

export interface DocumentSource {
  /** One of the `AttachmentTypes`; for IMAGE no picker opens. */
  fileType?: number;
  /** Takes `fileObject` and opens no picker. */
  ignorePicker?: boolean;
  fileObject?: Partial<FileToUpload>;
}

export interface PickingFailure {
  error: unknown;
  customReason: number;
}

const { FILE, AUDIO, VIDEO } = Attachment.AttachmentTypes;
const PICKABLE: number[] = [FILE, AUDIO, VIDEO];

/** The file to upload, or why there is none; nothing when no picker could be opened. */
export async function chooseDocument(source: DocumentSource): Promise<FormFile | PickingFailure | undefined> {
  const { fileType = FILE, ignorePicker, fileObject = {} } = source;
  if (ignorePicker) return completed(fileObject);
  if (await isRefused(Permissions.requestStoragePermissions)) {
    showNotice({ text: texts().fileUpload.needPermissionText, color: 'ALERT' });
    return undefined;
  }
  if (!PICKABLE.includes(fileType)) return undefined;
  const picked = await pickDocument(fileType);
  return picked.error
    ? { error: picked.error, customReason: picked.customReason }
    : completed(picked.response);
}

function completed(file: Partial<FileToUpload>) {
  if (!file.uri) return { error: file, customReason: FileErrorTypes.FILEPATHNOTAVAILABLE };
  const fileName = file.fileName || FileUtils.getFileNameFromPath(file.uri);
  return { uri: file.uri, fileName, type: file.type || AppConfig.getFileMimeType(fileName) };
}
