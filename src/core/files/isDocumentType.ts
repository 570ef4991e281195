import { SupportedDocumentFileExtensions } from './fileKinds';

/** Unlike `isDocumentFile`, this minds the letter case. */
export const isDocumentType = (extension: string) => SupportedDocumentFileExtensions.includes(extension);
