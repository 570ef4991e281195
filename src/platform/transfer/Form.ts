export interface FormFile {
  /** A path, or the address that a picker, the camera or the recorder gave. */
  uri: string;
  fileName: string;
  type: string;
}

export type FormPart = { name: string; data: string } | { name: string; file: FormFile };

export interface FormRequest {
  url: string;
  headers: Record<string, string>;
  parts: FormPart[];
  /** Both count the whole form, which is a little more than its files. */
  onProgress(sentBytes: number, totalBytes: number): void;
  signal: AbortSignal;
}

export interface FormAnswer {
  status: number;
  responseText: string;
}

export type AppendFile = (form: FormData, name: string, file: FormFile) => Promise<void>;
