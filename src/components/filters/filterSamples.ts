// What the gallery's page of filters shows.
import { moment } from '@/core/base/dates';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Module } from '@/models/module/Module';

import { type FilterCategory, leaderboardFilterValues } from './FilterCategory';

const { SELFPACED, LIVE, MOOC, CLASSROOM } = ModuleTypes;

const modules = [
  {
    name: 'Fire safety at work',
    type: SELFPACED,
    skill: 'Safety',
    tag: 'Yearly',
    done: 40,
    due: -3,
    age: 45,
  },
  { name: 'Handling objections', type: LIVE, skill: 'Sales', tag: 'Customers', done: 85, due: 0, age: 7 },
  { name: 'First aid basics', type: CLASSROOM, skill: 'Safety', tag: 'Yearly', done: 0, due: 1, age: 2 },
  { name: 'Closing the deal', type: SELFPACED, skill: 'Sales', tag: 'Customers', done: 0, due: 7, age: 0 },
  {
    name: 'Giving feedback',
    type: SELFPACED,
    skill: 'Leadership',
    tag: 'Teams',
    done: 100,
    due: 20,
    age: 30,
  },
  {
    name: 'Leading through change',
    type: MOOC,
    skill: 'Leadership',
    tag: 'Teams',
    done: 10,
    due: 60,
    age: 1,
  },
];

export const sampleModules = () =>
  modules.map(
    ({ name, type, skill, tag, done, due, age }, index) =>
      new Module({
        moduleId: index + 1,
        name,
        moduleType: type,
        skillName: skill,
        completionPercentage: done,
        moduleDueDate: moment().add(due, 'days'),
        publishDate: moment().subtract(age, 'days'),
        discoverabilityData: { moduleTags: [{ tagName: tag, isPrimary: true }] },
      }),
  );

const optionsOf = (labels: string[], selectedBelow = 0) =>
  labels.map((label, value) => ({ label, value, isSelected: value < selectedBelow }));

const numbered = (name: string, length: number) =>
  Array.from({ length }, (_, index) => `${name} ${String(index + 1).padStart(3, '0')}`);

export const germanCategories: FilterCategory[] = [
  {
    fieldName: 'Weiterbildungsmaßnahme',
    canShowGroupTitle: true,
    filterGroupTitle: 'Weiterbildung wählen',
    filterGroupTitleInfo: 'Diese Auswahl setzt den Zeitfilter zurück und umgekehrt',
    options: [
      { label: 'Arbeitsschutz', isSelected: true, isDisabled: true, showInfoIfDisabled: true },
      ...optionsOf(
        ['Datenschutzgrundverordnung im Kundendienst', 'Brandschutzhelferausbildung', 'erste Hilfe', 'Zoll'],
        1,
      ),
    ],
  },
  { fieldName: 'Niederlassung', options: optionsOf(numbered('Niederlassung', 500), 12) },
  {
    fieldName: 'Art des Beschäftigungsverhältnisses',
    isGroupLevelMultiSelectionDisabled: true,
    options: optionsOf(['Vollzeit', 'Teilzeit', 'Arbeitnehmerüberlassung']),
  },
  { fieldName: 'Kostenstelle', options: [] },
  ...numbered('Merkmal', 16).map((fieldName) => ({ fieldName, options: optionsOf(['Ja', 'Nein']) })),
];

const periods = ['month', 'quarter', 'half-year', 'year'].flatMap((unit) => [
  `This ${unit}`,
  `Previous ${unit}`,
]);

export const periodCategories: FilterCategory[] = [
  { fieldName: 'Skills', options: optionsOf(['Leadership', 'Safety', 'Sales']) },
  {
    fieldName: 'Time period',
    canSkipSort: true,
    isGroupLevelMultiSelectionDisabled: true,
    options: [
      ...optionsOf(['Lifetime', ...periods], 1),
      { label: 'Custom range', value: {}, type: leaderboardFilterValues.LEADERBOARD_CUSTOM_RANGE },
    ],
  },
];
