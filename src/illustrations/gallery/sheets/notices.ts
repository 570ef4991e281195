import type { Sample } from '@/illustrations/gallery/Sample';

export const notices: Sample[] = [
  { source: 'updateVIEW', width: 131, height: 126 },
  { source: 'bellSvg' },
  { source: 'warningTriangle' },
  { source: 'circledExclamatory', width: 20, height: 20 },
  { source: 'documentLoadVIEW', width: 210, height: 115 },
  { source: 'moduleCompletion', width: 169, height: 209, ground: '#BD2E7A' },
  { source: 'coachingView' },
  // Its screen also lifts it by 100, which here would cover the row above.
  { source: 'ojtOtp' },
  { source: 'ojtCompleted', style: { marginTop: 24 } },
  { source: 'ojtCompletedSmall', style: { marginTop: 24 } },
  { source: 'careerAdvancemmentRequest' },
  { source: 'upSkillingRequestApproved' },
  { source: 'notSupported' },
  { source: 'question', width: 120, height: 120 },
  { source: 'youtubeUnavailable', width: 130, height: 140 },
  { source: 'newSearchBannerImage', width: 230, height: 130 },
];
