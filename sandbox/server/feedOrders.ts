import type { Records } from '../records/makeRecords';
import type { SandboxState } from './routeGroup';

export const makeFeedOrders = (state: SandboxState) => ({
  /** What everybody may do in the feed, and the level at which they post: a share type. */
  changeFeedRights: (changes: Partial<Records['buzzRights']>) =>
    void Object.assign(state.records.buzzRights, changes),
});
