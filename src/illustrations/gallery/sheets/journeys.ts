import { mix } from '@/illustrations/figure/tones';
import type { Sample } from '@/illustrations/gallery/Sample';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

const ON_CARD = { width: 50, height: 50, isMirrored: true };

export const journeys: Sample[] = [
  { source: 'cycle', ...ON_CARD },
  { source: 'motorcycle', ...ON_CARD },
  { source: 'car', ...ON_CARD },
  { source: 'car2', ...ON_CARD },
  { source: 'startNewJourney', width: 120, height: 120, style: { marginBottom: -60 } },
  {
    source: 'exploreJourneys',
    width: 50,
    height: 50,
    style: { marginStart: 10, marginBottom: -5 },
    ground: mix(Theme.WHITE, Theme.PRIMARYCOLOR, 0.1),
  },
  { source: 'downloadCertificate', width: 81, height: 60, ground: Theme.CERTIFICATE_GRADIENT[0] },
  { source: 'badge' },
  { source: 'badge', ground: Theme.ADAPTIVE_JOURNEY_CERTIFICATE, note: 'on the box' },
  { source: 'emptySelfEnrollableJourney', width: 250, height: 160 },
  { source: 'journeyCompletion', width: 200, height: 250, style: { width: 260, height: 'auto' } },
  { source: 'journeyExploreSkillView', width: 40, height: 40 },
];
