import type { Feature } from '@/navigation/slots';

const plain = () => require('./standInPieces') as typeof import('./standInPieces');

/** A feature that fills one of these slots takes its line out; the last one deletes this folder. */
export const homeStandIns: Feature = {
  pieces: {
    PendingStandaloneSurveyList: () => plain().Surveys,
  },
};
