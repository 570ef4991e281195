export const ExportStatus = { NOT_STARTED: 1, IN_PROGRESS: 2, COMPLETED: 3 } as const;

/** A report that was asked for as a file. */
export interface Export {
  userId: number;
  fileName: string;
  bytes: Buffer;
  exportStatus: number;
}
