import type { Sample } from '@/illustrations/gallery/Sample';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

const onCard = (source: Sample['source'], ground: string): Sample => ({
  source,
  ground,
  band: 85,
  fill: Theme.WHITE,
  style: { alignSelf: 'center', marginTop: 10 },
});

const inEmptyList = (source: Sample['source']): Sample => ({
  source,
  fill: Theme.PRIMARYCOLOR,
  note: 'empty list',
});

export const evaluations: Sample[] = [
  onCard('selfFeedback', Theme.SELF_COLOR),
  onCard('peerFeedback', Theme.PEER_COLOR),
  onCard('reporteeFeedback', Theme.REPORTEE_COLOR),
  onCard('managerFeedback', Theme.MANAGER_COLOR),
  onCard('standaloneSurvey', Theme.STANDALONE_SURVEY_COLOR),
  onCard('moduleSurvey', Theme.MODULE_SURVEY_COLOR),
  onCard('ojtWithBg', Theme.OJT_COLOR),
  onCard('assessmentFeedback', Theme.ASSESSMENT_FEEDBACK),
  onCard('learnerApprovalRequestsIcon', Theme.APPROVAL_WORKFLOW_COLOR),
  onCard('approvalApproverIcon', Theme.APPROVAL_WORKFLOW_COLOR),
  inEmptyList('selfFeedback'),
  inEmptyList('peerFeedback'),
  inEmptyList('reporteeFeedback'),
  inEmptyList('managerFeedback'),
  inEmptyList('standaloneSurvey'),
  { source: 'surveyStatus', fill: Theme.GREY13, note: 'pending' },
  { source: 'surveyStatus', fill: Theme.SURVEY_COMPLETED, note: 'completed' },
  { source: 'coachingStrength', width: 20, height: 20 },
  { source: 'coachingOpportunity', width: 20, height: 20 },

  { source: 'thumbsUp' },
  { source: 'thumbsDown' },
  { source: 'thumbsUpColored' },
  { source: 'thumbsDownColored' },
  { source: 'starSvg', ground: Theme.STAR_YELLOW },
  { source: 'starSvgGrey', ground: Theme.LIGHTGREY2 },
  { source: 'skillPad', ground: Theme.SKILL_BLUE },
  { source: 'learnerRating' },
  { source: 'careerFlag' },
  { source: 'informationSvg' },
  { source: 'newSearchChecked', width: 25, height: 25 },
  { source: 'newSearchUnChecked', width: 25, height: 25 },
  { source: 'newSearchRemoveIcon', width: 25, height: 25 },

  { source: 'translateView', note: 'player' },
  { source: 'translateView', fill: Theme.PRIMARYCOLOR, note: 'quiz' },
  { source: 'appView' },
  { source: 'webView' },
  { source: 'flagView' },
  { source: 'rightArrowView', fill: Theme.JOURNEY_4 },
  { source: 'ruleBook', ground: Theme.PRIMARYCOLOR },
  { source: 'close', ground: Theme.PRIMARYCOLOR, note: 'band' },
  { source: 'close', ground: `${Theme.PRIMARYCOLOR}1F`, note: 'chip' },

  // No screen asks for these.
  { source: 'upArrowView', ground: Theme.PRIMARYCOLOR },
  { source: 'edit', width: 24, height: 24 },
  { source: 'missedModules', width: 24, height: 24 },
  { source: 'share', width: 24, height: 24, ground: Theme.PRIMARYCOLOR },
  { source: 'tap', width: 38, height: 38, ground: Theme.BLACK },
  { source: 'swipe', width: 38, height: 38, ground: Theme.BLACK },
];
