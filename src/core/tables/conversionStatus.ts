/** How far the server has got with an uploaded file. */
export const ConversionStatus = { NOTSTARTED: 1, INPROGRESS: 2, COMPLETED: 3 } as const;
