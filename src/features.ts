import { activities } from '@/components/views/activities/manifest';
import { home } from '@/components/views/home/manifest';
import { media } from '@/components/views/media/manifest';
import { moduleContainer } from '@/components/views/moduleContainer/manifest';
import { moduleDetails } from '@/components/views/moduleDetails/manifest';
import { modules } from '@/components/views/modules/manifest';
import { pages } from '@/components/views/pages/manifest';
import { edgeScreens } from '@/components/views/shell/edge/manifest';
import { clientSignInForms } from '@/components/views/signin/clients/manifest';
import { signIn } from '@/components/views/signin/manifest';
import { video } from '@/components/views/video/manifest';
import { quiz } from '@/components/views/quiz/manifest';
import { flashcards } from '@/components/views/flashcards/manifest';
import { assignments } from '@/components/views/assignments/manifest';
import { quizservice } from '@/components/views/quizservice/manifest';
import { search } from '@/components/views/search/manifest';
import { skills } from '@/components/views/skills/manifest';
import { artifacts } from '@/components/views/artifacts/manifest';
import { journeys } from '@/components/views/journeys/manifest';
import { classroom } from '@/components/views/classroom/manifest';
import { live } from '@/components/views/live/manifest';
import { buzz } from '@/components/views/buzz/manifest';
import { chat } from '@/components/views/chat/manifest';
import { leaderboard } from '@/components/views/leaderboard/manifest';
import { assessment } from '@/components/views/assessment/manifest';
import { evaluations } from '@/components/views/evaluations/manifest';
import { coaching } from '@/components/views/coaching/manifest';
import { analytics } from '@/components/views/analytics/manifest';
import { approvals } from '@/components/views/approvals/manifest';
import { enrolReportees } from '@/components/views/enrolReportees/manifest';
import { lapses } from '@/components/views/lapses/manifest';
import { profile } from '@/components/views/profile/manifest';
import type { Feature } from '@/navigation/slots';

/** Every feature of the app. A manifest names its screens without loading them. */
export const features: Feature[] = [
  signIn,
  clientSignInForms,
  edgeScreens,
  home,
  media,
  modules,
  moduleDetails,
  moduleContainer,
  activities,
  video,
  quiz,
  flashcards,
  assignments,
  quizservice,
  search,
  skills,
  artifacts,
  journeys,
  classroom,
  live,
  buzz,
  chat,
  leaderboard,
  assessment,
  evaluations,
  coaching,
  analytics,
  approvals,
  enrolReportees,
  lapses,
  profile,
  pages,
];
