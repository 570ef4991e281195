import { type RouteName, RouteNames } from '@/core/tables/routeNames';
import { Terminology } from '@/language/Terminology';
import { texts } from '@/language/texts';
import { Activity } from '@/models/activity/Activity';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { CurrentTheme, type ThemeKey } from '@/theme/CurrentTheme';

import type { ModuleJson } from './ModuleJson';

const { SELFPACED, LIVE, MOOC, CLASSROOM, ARTIFACT, OJT } = ModuleTypes;

export function getModuleTypesAndNames() {
  const { terms, module, common } = texts();
  const kind = (moduleType: number, pluralTypeName: string, typeName: string, typeIcon: string) => ({
    moduleType,
    pluralTypeName,
    typeName,
    typeIcon,
  });
  return [
    kind(SELFPACED, terms.selfPacedModules, terms.selfPacedModule, 'icon-self-paced'),
    kind(LIVE, terms.liveModules, terms.liveModule, 'icon-live-interaction'),
    kind(MOOC, module.moocTitle, module.moocTitle, 'icon-mooc'),
    kind(CLASSROOM, common.classroomModules, terms.classroomModule, 'icon-whiteboard'),
  ];
}

/** Only for the three kinds that the organisation has a term for. */
export function mapModuleTypeToModuleName(moduleType: number) {
  const { terms } = texts();
  if (moduleType === SELFPACED) return terms.selfPacedModule;
  if (moduleType === LIVE) return terms.liveModule;
  return moduleType === CLASSROOM ? terms.classroomModule : undefined;
}

/** What one module's card calls it: a partner's course goes by the partner's name. */
export function getModuleTypeText({ moduleType, moocCourseProviderName }: ModuleJson) {
  if (moduleType === MOOC) return moocCourseProviderName || texts().filter.moocTitle;
  if (moduleType === ARTIFACT) return texts().terms.artefact;
  if (moduleType === OJT) return texts().ojt.ojtText;
  return mapModuleTypeToModuleName(moduleType ?? 0) ?? '';
}

/** What lists and tags call a kind. */
export function getModuleTextByType(moduleType: number) {
  const kindOfModule = (kind: string) => `${kind} ${Terminology.getSingularForm('term_module')}`;
  if (moduleType === MOOC) return kindOfModule(texts().module.moocTitle);
  if (moduleType === ARTIFACT) return kindOfModule(Terminology.getSingularForm('term_artefact'));
  if (moduleType === OJT) return kindOfModule(texts().ojt.ojtText);
  return mapModuleTypeToModuleName(moduleType) ?? '';
}

export function getClassroomModuleActivityMappedTypeName({ mappingType }: { mappingType: number }) {
  const { PRE_MODULE, POST_MODULE, TRAINING_MATERIAL } = Activity.ActivityMappingTypes;
  const { preModuleText, postModuleText, trainingMaterial } = texts().module;
  const names: Record<number, string> = {
    [PRE_MODULE]: preModuleText,
    [POST_MODULE]: postModuleText,
    [TRAINING_MATERIAL]: trainingMaterial,
  };
  return names[mappingType] ?? '';
}

const COLORS: Record<number, ThemeKey> = {
  [SELFPACED]: 'SELFPACED_COLOR',
  [LIVE]: 'LIVE_COLOR',
  [CLASSROOM]: 'CLASSROOM_COLOR',
  [ARTIFACT]: 'ARTIFACT_COLOR',
  [OJT]: 'OJT_COLOR',
};

export const getModuleBackgroundColorByType = (moduleType: number) =>
  CurrentTheme.Theme[COLORS[moduleType] ?? 'MOOC_COLOR'];

const TABS: Record<number, RouteName> = {
  [SELFPACED]: RouteNames.SELF_PACED_MODULE_TAB,
  [LIVE]: RouteNames.LIVE_MODULE_TAB,
  [CLASSROOM]: RouteNames.CLASSROOM_MODULE_TAB,
  [MOOC]: RouteNames.MOOC_MODULE_TAB,
};

export const getTabRouteName = (moduleType: number) => TABS[moduleType];
