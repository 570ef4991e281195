import { holds } from './learnerSkills';
import type { Records } from './makeRecords';
import { AssessmentStates } from './skillAssessments';
import { UserIds } from './users';

/** What the roles at Acme ask for beyond the catalogue. These skills are rated, and have no page or modules. */
export const roleSkills = [
  'Water Testing',
  'Customer Handover',
  'Site Surveys',
  'Filter Replacement',
  'Pump Diagnostics',
  'Heat Load Calculation',
  'Refrigerant Handling',
  'Electrical Isolation',
  'Pipework and Joints',
  'Wall Mounting',
  'Commissioning',
  'Complaint Handling',
  'Service Plans and Warranty',
  'Writing Quotations',
  'Ordering Spare Parts',
  'Van Stock Keeping',
  'Job Documentation',
  'Ladders and Working at Height',
  'Lifting and Carrying',
  'First Aid',
  'Waste Disposal',
  'Energy Advice',
  'Negotiation',
  'Presenting to Customers and Housing Associations',
  'Coaching New Colleagues',
  'Shift Planning',
].map((name, index) => ({ skillId: 601 + index, name }));

/** They are held as the catalogue's skills are, but in a list of their own: no other feature knows them. */
export const makeHeldRoleSkills = () => [
  ...roleSkills.slice(0, 2).map((skill) => holds(UserIds.asha, skill, 0)),
  holds(UserIds.asha, roleSkills[2]!, 0, { status: AssessmentStates.AWAITING }),
];

export const skillNameOf = ({ skills }: Pick<Records, 'skills'>, id: number) =>
  [...skills, ...roleSkills].find(({ skillId }) => skillId === id)?.name ?? '';
