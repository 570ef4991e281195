export interface PdfViewProps {
  /** Of a file of the app's own. */
  path: string;
  /** The file is no PDF, or a damaged one. */
  onError: () => void;
}
