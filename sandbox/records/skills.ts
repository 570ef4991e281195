/*
 * Defines the catalogue of skills and the scale on which they are rated. Each skill is flattened
 * from three tables: it names a program, the program leads to a category, and the fields of both
 * are copied into it. The records work on a copy from makeSkills, while other code refers to the
 * constants by key for their ids.
 */
import { coverUrl } from './addresses';

const programs = {
  field: {
    programId: 1,
    programName: 'Field Essentials',
    programDescription: 'What everyone on the road needs.',
  },
  digital: {
    programId: 2,
    programName: 'Digital Basics',
    programDescription: 'Our tools, used safely and well.',
  },
  sales: {
    programId: 3,
    programName: 'Sales Academy',
    programDescription: 'From first call to signed order.',
  },
  craft: {
    programId: 4,
    programName: 'Service Engineering',
    programDescription: 'Fit it right, fix it once.',
  },
  leaders: {
    programId: 5,
    programName: 'First-Line Leaders',
    programDescription: 'For those who lead a team.',
  },
  office: {
    programId: 6,
    programName: 'Office Toolkit',
    programDescription: 'Less time at the desk, more with customers.',
  },
  connected: {
    programId: 7,
    programName: 'Connected Service',
    programDescription: 'Know the fault before you ring the bell.',
  },
};

const categories = {
  everyone: { programCategoryId: 1, programCategoryName: 'For Everyone' },
  role: { programCategoryId: 2, programCategoryName: 'For Your Role' },
  tools: { programCategoryId: 3, programCategoryName: 'Digital Tools' },
};

/**
 * The type asks for an entry for each program, so a new one without a category doesn't compile.
 */
const categoryOfProgram: Record<keyof typeof programs, keyof typeof categories> = {
  field: 'everyone',
  digital: 'everyone',
  sales: 'role',
  craft: 'role',
  leaders: 'role',
  office: 'tools',
  connected: 'tools',
};

function skill(skillId: number, name: string, program: keyof typeof programs, description: string | null) {
  // This must stay the very object from the table, as it is compared by identity below. Skill 15
  // goes by "sales" to "role" and gets 915; skill 11 goes by "field" to "everyone" and gets null.
  const category = categories[categoryOfProgram[program]];
  return {
    skillId,
    name,
    description,
    imageUrl: coverUrl('skill', skillId),
    ...programs[program],
    ...category,
    // What everyone learns is Acme's own; the rest comes from the maker's catalogue.
    tovrinSkillId: category === categories.everyone ? null : 900 + skillId,
  };
}

export type Skill = ReturnType<typeof skill>;

/**
 * Ids must be unique and stay clear of the role skills, which count up from 601: names are looked
 * up in both lists together.
 */
export const skills = {
  safety: skill(11, 'Working Safely', 'field', 'Come home from every visit as well as you left.'),
  service: skill(12, 'Customer Service', 'field', 'Leave each customer glad that it was you who came.'),
  data: skill(13, 'Working with Data', 'digital', null),
  company: skill(14, 'Working at Acme', 'field', 'How we do things here, and why.'),
  selling: skill(15, 'Selling in the Field', 'sales', 'Find the need, show the value, agree the next step.'),
  products: skill(16, 'Product Knowledge', 'sales', 'Our purifiers, heat pumps and plans, inside out.'),
  repair: skill(17, 'Installation and Repair', 'craft', 'Work that passes inspection the first time.'),
  leading: skill(18, 'Leading a Team', 'leaders', 'Bring out the best in people you rarely see.'),
  routes: skill(19, 'Route Planning', 'connected', 'More visits and fewer miles, with time left for lunch.'),
  diagnostics: skill(
    20,
    'Remote Diagnostics',
    'connected',
    "Read a unit's sensors and bring the right part.",
  ),
  spreadsheets: skill(21, 'Spreadsheets', 'office', 'Turn a week of visits into one clear table.'),
  presenting: skill(22, 'Presenting Online', 'office', 'Hold a room that you only see on a screen.'),
};

/**
 * A deep copy, so that changes to one set of records leave the constants and other sets alone.
 */
export const makeSkills = (): Skill[] => structuredClone(Object.values(skills));

/**
 * The order written here is the ranking, as the level is the position plus one. Scores depend on
 * the count too: with five levels each is worth 20, so level 3 scores 60, and a sixth would shift
 * them all.
 */
export const competencyLevels = Object.entries({
  Beginner: 'Knows the basics, and works with a colleague close by.',
  Practitioner: 'Handles everyday cases alone, and asks about the rest.',
  Advanced: 'Solves unusual cases, and sees trouble coming.',
  Expert: 'Is asked by others when nothing else has worked.',
  Mentor: 'Teaches it, and improves how all of Acme does it.',
}).map(([levelName, levelDescription], index) => ({ level: index + 1, levelName, levelDescription }));

/**
 * Compares strictly: 3 passes, but "3", 0 and 6 don't.
 */
export const isLevel = (value: unknown): value is number =>
  competencyLevels.some(({ level }) => level === value);

/** For orders and stops, where an unknown id is the test's mistake. */
export function skillNumbered(records: { skills: Skill[] }, id: number) {
  // Searches the records' own list, so a skill added to or removed from them counts, and a role
  // skill such as 601 isn't found.
  const found = records.skills.find(({ skillId }) => skillId === id);
  if (!found) throw new Error(`The sandbox has no skill ${id}.`);
  return found;
}
