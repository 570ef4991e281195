/** What the update service has. "failing" fails the check; "broken" is offered, and fails when it is downloaded. */
export type UpdateKind = 'none' | 'optional' | 'mandatory' | 'failing' | 'broken';

export const makeUpdate = () => ({ kind: 'none' as UpdateKind, label: 'v7', downloadMs: 2000 });
