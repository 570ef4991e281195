import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Module } from '@/models/module/Module';

/** Versions are named where the organisation and the module both have them switched on. */
export const showsVersions = (module: Module) =>
  ApplicationConfiguration.isVersionEnabled && module.isSelfPaced() && module.isVersionEnabled();
