import type { LearnerModule } from '@/models/module/LearnerModule';

/** What a list says about its cards. Of the `from…` flags a card takes the first that it has a layout for. */
export interface ModuleCardOptions {
  fromToDoList?: boolean;
  fromExplore?: boolean;
  fromCompletedModule?: boolean;
  /** The upright card of a row that scrolls sideways. */
  fromDashboard?: boolean;
  /** The upright card fills its column, in place of having a width of its own. */
  inGrid?: boolean;
  /** In the list of downloaded modules: a bin, and no progress bar. */
  fromOffline?: boolean;
  /** The to-do and dashboard layouts say by when. */
  showDueInfo?: boolean;
  showUnEnrollButton?: boolean;
  /** Counts all activities, not just the pending ones. */
  showAll?: boolean;
  /** The default layout leaves out its counts. */
  hideModuleInfo?: boolean;
  /** The module is stored on the device for this user. */
  availableOffline?: boolean;
  /** No card reads it: a layout that has a skill tag always draws it. */
  toIncludeSkillName?: boolean;
  /** The downloaded copy was deleted. */
  onModuleRemove?: (moduleId: number) => void;
}

export interface NamedModule {
  moduleId: number;
  name: string;
}

export interface ModuleCardProps extends ModuleCardOptions {
  moduleData: LearnerModule;
  onPress?: () => void;
  onClickContextMenu?: (module: NamedModule) => void;
}
