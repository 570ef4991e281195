import { getIconBasedOnFileType } from './files/fileIcons';
import * as kinds from './files/fileKinds';
import { FileContextTypes } from './tables/fileContextTypes';

export const FileTypeUtils = { ...kinds, getIconBasedOnFileType, FileContextTypes };
