import { FileUtils } from '@/core/FileUtils';
import { pickers } from '@/platform/pickers/pickers';

import { notPicked, type PickOutcome } from './FilePickerResult';
import { getRespectiveFileType } from './pickerRules';

/** One file from the document picker. Unlike with camera and library, backing out counts as a failure. */
export async function pickDocument(fileType: number): Promise<PickOutcome> {
  try {
    const document = await pickers.document(getRespectiveFileType(fileType));
    const response = await FileUtils.getDocumentPickerFileResponse(document ? [document] : []);
    return Array.isArray(response) ? notPicked(true, null) : { response, error: null };
  } catch (error) {
    return notPicked(error, null);
  }
}
