/** The services that give an attachment's pages, or the address at which it plays. */
export const DocumentAPIURL = {
  BUZZ: 'api/buzz/getBuzzPostAttachmentPages/',
  ASSIGNMENT: 'api/assignment/getAttachmentPages/',
} as const;
