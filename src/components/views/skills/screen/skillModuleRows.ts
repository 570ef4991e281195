import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule } from '@/models/module/LearnerModule';
import { Module } from '@/models/module/Module';

interface SectionHeading {
  title: string;
  count: number;
}

export type SkillModuleRow = LearnerModule | SectionHeading;

export const rowKeyOf = (row: SkillModuleRow) =>
  row instanceof LearnerModule ? row.moduleId : `section-${row.title}`;
export const rowTypeOf = (row: SkillModuleRow) => (row instanceof LearnerModule ? row.moduleType : 'section');

/** One run in the order of the prerequisites, or a section for each kind and each partner. */
export function skillModuleRows(modules: LearnerModule[], isGrouped: boolean): SkillModuleRow[] {
  for (const module of modules) module.setAllLearnerModules(modules);
  if (!isGrouped) return LearnerModule.reorderModules(modules);

  const sections = new Map<string, LearnerModule[]>();
  for (const module of modules) {
    const title = sectionTitleOf(module);
    if (!sections.has(title)) sections.set(title, []);
    sections.get(title)?.push(module);
  }
  return [...sections].flatMap(([title, members]) => [{ title, count: members.length }, ...members]);
}

function sectionTitleOf({ moduleType, moocCourseProviderName: partner }: LearnerModule) {
  if (moduleType === ModuleTypes.MOOC) return partner || 'MOOC';
  if (moduleType === ModuleTypes.SELFPACED && partner) return partner;
  return Module.mapModuleTypeToModuleName(moduleType) ?? '';
}
