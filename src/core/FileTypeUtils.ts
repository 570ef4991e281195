import { getIconBasedOnFileType } from './files/fileIcons';
import * as kinds from './files/fileKinds';

export const FileTypeUtils = { ...kinds, getIconBasedOnFileType };
