import type { IllustrationKey } from '@/theme/IllustrationNames';

import type { Drawing } from './Drawing';

// A family's file runs when one of its drawings is first shown.
const emptyIcons = () =>
  (require('./families/emptyIcons') as typeof import('./families/emptyIcons')).emptyIcons;
const emptyScenes = () =>
  (require('./families/emptyScenes') as typeof import('./families/emptyScenes')).emptyScenes;
const failures = () => (require('./families/failures') as typeof import('./families/failures')).failures;
const liveControls = () =>
  (require('./families/liveControls') as typeof import('./families/liveControls')).liveControls;
const notices = () => (require('./families/notices') as typeof import('./families/notices')).notices;
const signIn = () => (require('./families/signIn') as typeof import('./families/signIn')).signIn;
const symbols = () => (require('./families/symbols') as typeof import('./families/symbols')).symbols;
const training = () => (require('./families/training') as typeof import('./families/training')).training;

/** The family of each key. The compiler refuses one that lacks the drawing. */
const familyOf: { [Key in IllustrationKey]?: () => Record<Key, Drawing> } = {
  moduleempty: emptyIcons,
  module: emptyIcons,
  team: emptyIcons,
  search: emptyIcons,
  notificationempty: emptyIcons,
  program: emptyIcons,
  usersempty: emptyIcons,

  emptySearchView: emptyScenes,
  emptyIltBatches: emptyScenes,

  pug: failures,

  PondrelIcon: liveControls,
  enabledCc: liveControls,
  disabledCc: liveControls,

  updateVIEW: notices,
  bellSvg: notices,
  warningTriangle: notices,

  loginCurve: signIn,

  allModules: symbols,
  notification: symbols,

  ojtCompletedSmall: training,
};

/** No key at all is the filled check circle, which has none; a key without a drawing gives nothing. */
export function findDrawing<Key extends IllustrationKey>(key: Key | null | undefined): Drawing | undefined {
  if (key === undefined) return symbols().checkBoxCircleFilled;
  return key === null ? undefined : familyOf[key]?.()[key];
}

export const keysWithDrawings = () => Object.keys(familyOf) as IllustrationKey[];
