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
};

const categories = {
  everyone: { programCategoryId: 1, programCategoryName: 'For Everyone' },
  role: { programCategoryId: 2, programCategoryName: 'For Your Role' },
};

function skill(skillId: number, name: string, program: keyof typeof programs, description: string) {
  const category = program === 'field' || program === 'digital' ? categories.everyone : categories.role;
  return {
    skillId,
    name,
    description,
    imageUrl: coverUrl('skill', skillId),
    ...programs[program],
    ...category,
    // The skills of a role come from the maker's own catalogue.
    tovrinSkillId: category === categories.role ? 900 + skillId : null,
  };
}

export type Skill = ReturnType<typeof skill>;

export const skills = {
  safety: skill(11, 'Working Safely', 'field', 'Come home from every visit as well as you left.'),
  service: skill(12, 'Customer Service', 'field', 'Leave each customer glad that it was you who came.'),
  data: skill(13, 'Working with Data', 'digital', 'Record it once, keep it safe, and learn from it.'),
  company: skill(14, 'Working at Acme', 'field', 'How we do things here, and why.'),
  selling: skill(15, 'Selling in the Field', 'sales', 'Find the need, show the value, agree the next step.'),
  products: skill(16, 'Product Knowledge', 'sales', 'Our purifiers, heat pumps and plans, inside out.'),
  repair: skill(17, 'Installation and Repair', 'craft', 'Work that passes inspection the first time.'),
  leading: skill(18, 'Leading a Team', 'leaders', 'Bring out the best in people you rarely see.'),
};

export const makeSkills = (): Skill[] => structuredClone(Object.values(skills));

export const competencyLevels = ['Beginner', 'Practitioner', 'Advanced', 'Expert'].map(
  (levelName, index) => ({
    level: index + 1,
    levelName,
  }),
);
