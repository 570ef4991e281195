/** Files attached to posts and answers. `file` is a name in sandbox/files. */
export const makeAttachments = () => [{ id: 1, file: 'first-two-minutes.pdf' }];
