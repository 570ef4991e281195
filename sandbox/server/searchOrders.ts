/*
 * Builds functions that look up a user or an artifact and write straight into the records of one
 * sandbox state, so whatever reads those records next finds the changed values.
 */
import { artifactNamed } from '../artifacts/artifactAnswer';
import { addReview } from '../artifacts/progress';
import type { Artifact } from '../records/artifacts';
import { searchSettings, SettingIds } from '../records/settings';
import { userNamed } from '../records/users';
import type { SandboxState } from './routeGroup';

/** For search, recommendations and artifacts. */
export function makeSearchOrders(state: SandboxState) {
  const named = (userName: string) => userNamed(state.records.users, userName);

  return {
    /** Before the sign-in. */
    switchSearch(kind: keyof typeof searchSettings) {
      // Replaces the whole entry, so nothing of the earlier kind remains.
      state.records.organisation.settings[SettingIds.NLP_SEARCH_CONFIGURATION] = searchSettings[kind];
    },
    /** Unlocks the recommendations for skill gaps. */
    assessSkills: (userName = 'asha') => void state.records.assessedUserIds.push(named(userName).userId),
    // A shallow merge: a nested object in `changes` replaces the old one whole.
    changeArtifact: (id: string, changes: Partial<Artifact>) =>
      void Object.assign(artifactNamed(state.records, id), changes),
    reviewArtifact(id: string, rating = 5, comments = '', userName = 'asha') {
      const artifactId = artifactNamed(state.records, id).id;
      addReview(state.records, named(userName), { artifactId, rating, comments });
    },
  };
}
