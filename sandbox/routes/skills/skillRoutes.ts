import { attempts } from './attempts';
import { choosing } from './choosing';
import { growth } from './growth';
import { mySkills } from './mySkills';
import { ratings } from './ratings';
import { skillDetails } from './skillDetails';
import { skillLists } from './skillLists';

export const skillRoutes = [skillLists, skillDetails, choosing, mySkills, growth, ratings, attempts];
