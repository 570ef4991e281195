import { FileUtils } from '@/core/FileUtils';
import { files } from '@/platform/files/files';

export const newRecordingPath = () => `${files.documentFolder()}/AudioFile-${FileUtils.guidGenerator()}.aac`;
