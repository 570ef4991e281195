/*
 * Gathers the route groups of this folder into one list, so that they can be registered together;
 * a new group must be added here too.
 */
import { attempts } from './attempts';
import { choosing } from './choosing';
import { growth } from './growth';
import { mySkills } from './mySkills';
import { ratings } from './ratings';
import { reporteeRatings } from './reporteeRatings';
import { skillDetails } from './skillDetails';
import { skillLists } from './skillLists';
import { skillPage } from './skillPage';

export const skillRoutes = [
  skillLists,
  skillDetails,
  skillPage,
  choosing,
  mySkills,
  growth,
  ratings,
  reporteeRatings,
  attempts,
];
