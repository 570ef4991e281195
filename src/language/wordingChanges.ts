import { makeListeners } from '@/core/base/makeListeners';

const { subscribe, tell } = makeListeners();
let revision = 0;

/** Rises whenever a pack or the organisation's terms have been replaced. */
export const wordingRevision = () => revision;

export const onWordingChange = subscribe;

export function announceWordingChange() {
  revision += 1;
  tell();
}
