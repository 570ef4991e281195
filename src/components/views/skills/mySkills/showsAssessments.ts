import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

/** The growth edition's levels and assessments, unless the organisation has switched them off. */
export const showsAssessments = () =>
  ApplicationConfiguration.isRADOvizuzEnabled && !ApplicationConfiguration.isDisableSkillAssessments;
