import type { ComponentType } from 'react';

import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';

import * as cards from './cardPlaceholders';
import { PeopleAnalyticsPlaceholder } from './PeopleAnalyticsPlaceholder';
import { PlaceholderViewKeys } from './PlaceholderViewKeys';
import * as rows from './rowPlaceholders';

type Item = ComponentType<cards.CardProps>;

/** Downwards, rows stand in one column and cards in two. */
interface Skeleton {
  Item: Item;
  columns: number;
}

const card = (Item: Item): Skeleton => ({ Item, columns: 2 });
const row = (Item: Item): Skeleton => ({ Item, columns: 1 });

const skeletons = new Map<string | undefined, Skeleton>([
  [DashboardWidgetKeys.SKILLS, card(cards.SkillCardPlaceholder)],
  [DashboardWidgetKeys.FREE_SKILLS, card(cards.SkillCardPlaceholder)],
  [DashboardWidgetKeys.PAID_SKILLS, card(cards.SkillCardPlaceholder)],
  [DashboardWidgetKeys.COMPLETED_SKILLS, card(cards.SkillCardPlaceholder)],
  [DashboardWidgetKeys.PROGRAM, card(cards.ProgramCardPlaceholder)],
  [DashboardWidgetKeys.MY_TEAMS, card(cards.TeamCardPlaceholder)],
  [DashboardWidgetKeys.MY_SKILLS, card(cards.MySkillPlaceholder)],
  [DashboardWidgetKeys.MY_CERTIFICATES, card(cards.CertificatePlaceholder)],
  [DashboardWidgetKeys.JOURNEY, card(cards.JourneyCardPlaceholder)],
  [DashboardWidgetKeys.LEARNING_PARTNERS, card(cards.PartnerCardPlaceholder)],
  [DashboardWidgetKeys.HODALEX_LEARNING, card(cards.CollectionCardPlaceholder)],
  [DashboardWidgetKeys.RECOMMENDED_MODULES, card(cards.ExploreCardPlaceholder)],
  [DashboardWidgetKeys.TRENDING_MODULES, card(cards.ExploreCardPlaceholder)],
  [DashboardWidgetKeys.PEOPLE_EVALUATIONS, card(cards.EvaluationCardPlaceholder)],
  [DashboardWidgetKeys.CONTINUE_LEARNING, card(cards.ExploreCardPlaceholder)],
  [PlaceholderViewKeys.EXPLORE_SEARCH_VIEW, card(cards.ExploreSearchPlaceholder)],
  [PlaceholderViewKeys.LEARNING_PROGRESS, card(cards.LearningProgressPlaceholder)],
  [PlaceholderViewKeys.COACHING, card(cards.CoachingPlaceholder)],
  [PlaceholderViewKeys.NOTIFICATION, row(rows.NotificationPlaceholder)],
  [PlaceholderViewKeys.BUZZ, row(rows.BuzzPostPlaceholder)],
  [PlaceholderViewKeys.BUZZ_COMMENT, row(rows.BuzzCommentPlaceholder)],
  [PlaceholderViewKeys.COMPLETED_MODULES, row(rows.CompletedModulePlaceholder)],
  [PlaceholderViewKeys.PENDING_SURVEYS, row(rows.PendingSurveyPlaceholder)],
  [PlaceholderViewKeys.LEADER_BOARD_LOGS, row(rows.LeaderboardLogPlaceholder)],
  [PlaceholderViewKeys.MY_PEOPLE_ANALYTICS, row(PeopleAnalyticsPlaceholder)],
]);

export function skeletonOf(key: string | undefined, horizontal: boolean): Skeleton {
  const isTodo = key === DashboardWidgetKeys.TODO || key === DashboardWidgetKeys.CUSTOM_TODO;
  if (isTodo && !horizontal) return row(rows.ModuleRowPlaceholder);
  return skeletons.get(key) ?? card(cards.ModuleCardPlaceholder);
}
