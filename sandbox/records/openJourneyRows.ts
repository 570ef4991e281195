/**
 * Lists journeys as compact tuples: a name, a length in days, tags, the steps in order and a
 * description. A step is either a number, which is a module's id, or a text such as "artifact-6",
 * so one journey can mix both kinds. The same step may occur in several rows, as 108 does in "Safe
 * at Height" and "Safety Refresher". Rows carry no number of their own, so their order matters:
 * moving or inserting one can change which journey a number means.
 */
type Row = [name: string, days: number, tags: string[], steps: (number | string)[], description: string];

/**
 * The tags are constants so that rows sharing one spell it alike; a mistyped constant fails to
 * compile, while a mistyped text would quietly become another tag. A row may carry more than one.
 * Some descriptions repeat a row's figures and have to change with them: "two months" goes with 60
 * days, "five short parts" with five steps, and "Three podcasts" with three artifacts.
 */
const ROAD = 'On the Road';
const STARTERS = 'New Starters';
const SALES = 'Sales';
const WORKSHOP = 'Workshop';
const LEADS = 'Team Leads';

/** The journeys that anybody at Acme may join, the newest first. They are numbered from 61 on. */
// prettier-ignore
export const openJourneyRows: Row[] = [
  ['Sell More Service Plans', 14, [SALES], [131, 125, 'artifact-6', 'artifact-3'], 'Why customers say yes to a plan, and what to do when they wait.'],
  ['Safe at Height', 5, [ROAD, WORKSHOP], [108, 'artifact-12'], 'Ladders, roofs and the three points of contact.'],
  ['The Water Expert', 21, [SALES], [129, 'artifact-2', 'artifact-4', 'artifact-19', 131], 'Answer every question about hard water, chlorine and boiling without looking it up.'],
  ['First-Time Fix', 28, [WORKSHOP], [134, 135, 'artifact-9', 'artifact-15'], 'Find the fault on the first visit, bring the right part, and leave nothing that drips.'],
  ['Difficult Customers, Calmly', 10, [ROAD], [102, 'artifact-10', 113], 'Stay kind when the other side is not.'],
  ['Leading for the First Time', 60, [LEADS], [138, 139, 140, 'artifact-7', 'artifact-17', 'artifact-20'], 'From colleague to team lead, in two months and with a coach beside you.'],
  ['Data Protection in Daily Work', 7, [STARTERS], [103, 115, 'artifact-8'], 'Small habits that keep customers’ addresses, keys and alarm codes safe.'],
  ['One Minute for Your Back', 1, [ROAD], ['artifact-16'], 'A warm-up beside the van.'],
  ['The Negotiator', 45, [SALES], [124, 126, 125, 'artifact-6'], 'Play a hard deal through before you meet one.'],
  ['Heat Pumps from Scratch', 30, [SALES, WORKSHOP], [130, 'artifact-11', 133], 'How they work, when they pay off, and why frost is no reason to say no.'],
  ['Clean Notes, Happy Colleagues', 3, [ROAD], [112, 116], 'Write visit notes that help whoever comes next.'],
  ['Safety Refresher', 12, [ROAD, WORKSHOP], [101, 107, 108, 109, 'artifact-5'], 'The yearly refresher, in five short parts.'],
  ['Know Your Territory', 18, [SALES], [123, 118, 'artifact-14'], 'Plan a month of visits around the streets that matter most.'],
  ['Expenses and Other Paperwork', 2, [STARTERS], [121, 141], 'Get your money back by Friday.'],
  ['Voices from the Field', 9, [SALES, ROAD], ['artifact-3', 'artifact-18', 'artifact-19'], 'Three podcasts for the way to work.'],
  ['Electrical Safety and Measuring', 35, [WORKSHOP], [110, 135, 101], 'Isolate, test, then touch. With a day in the North Depot workshop.'],
  ['Fair Play', 6, [STARTERS], [119, 120], 'What we accept, what we give back, and whom to ask.'],
  ['Solo by Summer', 90, [WORKSHOP], [134, 137, 135, 129], 'The road to your first installation without a colleague at your side.'],
  ['The Doorstep', 4, [SALES], [111, 'artifact-1'], 'The first five minutes and the last one.'],
  ['Phishing Drill', 1, [STARTERS], [115], 'Would you have clicked?'],
  ['Feedback That Lands', 20, [LEADS], [139, 'artifact-7', 140], 'Say it soon, say it kindly, and say what you saw.'],
  ['Rainy Season', 15, [WORKSHOP], [133, 'artifact-9', 107], 'More calls, wet roads and full gutters: be ready before the first storm.'],
  ['Numbers for People Who Hate Numbers', 11, [SALES, LEADS], [118, 117, 'artifact-14'], 'One figure a week, and what to do about it.'],
  ['First Aid for Field Teams', 40, [ROAD], [105, 'artifact-5'], 'A full day of practice, and a reminder for the glove box.'],
];
