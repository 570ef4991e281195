import type { MaterialTopTabScreenProps } from '@react-navigation/material-top-tabs';
import type { ViewStyle } from 'react-native';

import type { Navigator } from '@/core/navigateTo';
import type { AnnouncedSession } from '@/core/tables/busEvents';
import type { HomeTabName } from '@/core/tables/homeTabs';
import type { RouteParams } from '@/core/tables/routeParams';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { Skill } from '@/models/skill/Skill';
import type { DashboardWidgetProps } from '@/navigation/slots';

// What home shows of other features, and what it hands to them.

export type HomeTabProps<Name extends HomeTabName = HomeTabName> = MaterialTopTabScreenProps<
  RouteParams,
  Name
>;

/** A FlatList or a FlashList. */
export interface ListHandle {
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
}

/** What a list tells the widget around it. A member that is left out stays as it was. */
export interface ListReport {
  count?: number;
  listRef?: ListHandle | null;
}

/** A list in a widget draws its own skeleton and its own failure: see `WidgetBody`. */
interface WidgetListProps extends Partial<Pick<DashboardWidgetProps, 'logInfo'>> {
  navigation: Navigator;
  horizontal?: boolean;
  showLimitedItems?: boolean;
  onRendered?: (report: ListReport) => void;
}

type TodoListProps = WidgetListProps &
  Partial<Pick<DashboardWidgetProps, 'route' | 'customtodo' | 'customTodoSkills' | 'hasCustomTodo'>>;

interface ProgramListProps extends WidgetListProps {
  isEmpty?: (isEmpty: boolean) => void;
}

type SkillListProps = ProgramListProps &
  Partial<Pick<DashboardWidgetProps, 'route' | 'apiUrl' | 'customTodoSkills'>>;

export interface TeamListProps extends WidgetListProps {
  /** 1 for the learner's own teams, 2 for the others. */
  membershipStatus: 1 | 2;
  showOnlyMyTeams?: boolean;
  onEmptyMyTeams?: (isEmpty: boolean) => void;
}

export interface SkillGridProps {
  skillsData: Skill[];
  numberOfColumns: number;
  columnsWidth: `${number}%`;
  /** The spinner turns until the promise has settled. */
  onRefresh: () => Promise<void>;
  onPress: (skill: Skill) => void;
}

interface SkillsByProgramProps extends SkillGridProps {
  navigation: Navigator;
  programsData: { programId: number; programName: string }[];
  isScrollExperienceEnabled: boolean;
}

interface ExploreListingProps {
  navigation: Navigator;
  modules: LearnerModule[];
  hideBorder?: boolean;
  hideHeading?: boolean;
  scrollTypeHorizontal?: boolean;
  showEnrollButton?: boolean;
  viewSource?: string;
  itemContainerStyle?: ViewStyle;
  stripRef?: (list: ListHandle | null) => void;
}

export interface ExploreViewProps {
  navigation: Navigator;
  onChangeSkills: () => void;
  onModuleItemClicked: () => void;
  onModuleItemClose: () => void;
}

interface LiveModuleItemProps {
  moduleData: LearnerModule;
  isLiveNow: boolean;
  toIncludeSkillName: boolean;
  fromToDoList: boolean;
  fromDashboard: boolean;
  activeSessions: AnnouncedSession[];
  onPress: () => void;
}

declare module '@/navigation/slots' {
  interface DeclaredSlots {
    homeTabs: { [Name in HomeTabName]: HomeTabProps<Name> };
  }
  interface DeclaredPieces {
    MyTodoListingView: TodoListProps;
    LiveModuleItem: LiveModuleItemProps;
    SkillListView: SkillListProps;
    ProgramListView: ProgramListProps;
    SkillCardList: SkillGridProps;
    SkillsByProgramList: SkillsByProgramProps;
    ExploreModuleListing: ExploreListingProps;
    ExploreRecommendationsView: ExploreViewProps;
    MyTeamsListView: TeamListProps;
  }
}

/** A tab's screen sets `count`, and its label shows it. */
type Counted = { count?: number } | undefined;

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    HomeTabTrigger: { isFromRestrictedBuzzView?: boolean } | undefined;
    FreeSkillTabItem: Counted;
    PaidSkillTabItem: Counted;
    CompletedSkillTabItem: Counted;
    CompletedModuleTabItem: Counted;
    LiveModulesTabItem: Counted;
  }
}

declare module '@/models/links/linkedRoutes' {
  interface MaxedSingleWidgetParams {
    /** Of the skill list; empty for its own. */
    apiUrl?: string;
  }
}
