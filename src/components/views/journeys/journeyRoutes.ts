import type { Journey } from '@/models/journey/Journey';

import type { NextSkill, OpenJourney, OpenJourneysAnswer } from './JourneyApi';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    JourneyDetailsView: { journey: Journey; isDeepLinking?: boolean };
    JourneyScorecardWebView: { journeyData: Journey; scorecardId: number };
    /** Whether there are journeys to join, where the opener knows it. A notification doesn't. */
    JourneyTabView: { isSelfEnrolAvailable?: boolean } | undefined;
    /** With the first page, where the opener has asked for it already. */
    SelfEnrolableJourneysListView: { selfEnrolableJourneys?: OpenJourneysAnswer } | undefined;
    SelfEnrolableJourneyElements: { journey: { item: OpenJourney }; isDeepLinking?: boolean };
    SkillJourneyFullscreenView: {
      skill: Pick<NextSkill, 'skillId' | 'skillName'>;
      journeyId: number;
      title: string;
    };
    AdaptiveJourneyMoreSkillsInfoView: { journeyId: number };
  }
}
