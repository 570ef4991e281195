import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Module } from '@/models/module/Module';

export interface SkillModuleSection<Item> {
  title: string;
  data: Item[];
}

/** By course partner, in the order of first appearance. Modules without one share a section. */
export function providerSections<Item extends Module>(modules: Item[]) {
  const sections = new Map<string, SkillModuleSection<Item>>();
  for (const module of modules) {
    const key = module.moocCourseProviderName || '';
    const section = sections.get(key) ?? { title: key || kindTitle(module), data: [] };
    section.data.push(module);
    sections.set(key, section);
  }
  return [...sections.values()];
}

function kindTitle({ moduleType }: Module) {
  if (moduleType === ModuleTypes.MOOC) return '';
  return Module.getModuleTypesAndNames().find((kind) => kind.moduleType === moduleType)?.pluralTypeName ?? '';
}
