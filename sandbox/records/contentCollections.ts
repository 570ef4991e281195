/** A curated set of modules and artifacts. Not the same thing as a course collection, which is a tag. */
export interface ContentCollection {
  /**
   * The row's place, counted from 1: "A Service Visit from Start to Finish" is 1 and "Zero Repeat
   * Visits" is 30. A row added at the top therefore takes number 1 and moves every other
   * collection up by one, so an id shouldn't be kept anywhere as a lasting reference. As the
   * newest stands first, a lower id means a newer collection.
   */
  id: number;
  /**
   * Comes first in its row, before the description. Both are plain texts, so the type checker
   * wouldn't notice if they were swapped.
   */
  name: string;
  description: string;
  /** A module's number or an artifact's text, in the curator's order. */
  itemIds: (number | string)[];
}

/** The newest first. A number below 100 is an artifact's. */
// prettier-ignore
const rows: [name: string, description: string, items: number[]][] = [
  ['A Service Visit from Start to Finish', 'From the doorbell to the notes that you leave for the next person. Take them in any order, between calls.', [111, 102, 112, 132, 128, 105, 136, 4, 3]],
  ['Water, Explained', 'What is in it, what we take out, and how to say so simply.', [2, 4, 19, 129]],
  ['Home Safe Every Day', 'The road, the ladder and the heavy box: where our injuries really happen.', [107, 5, 108, 12, 109, 16]],
  ['Talking About Price', 'Name it calmly, and know what to say next.', [125, 6, 126, 127]],
  ['Day One Essentials', 'The three things to finish before you collect your van.', [106, 116, 109]],
  ['Before the Rainy Months', 'Stock the van and prepare your customers.', [133, 107, 135, 9]],
  ['New to Managing', 'For your first hundred days with a team.', [20, 140, 139, 7, 138]],
  ['Keeping Data Safe', 'Small habits that protect our customers and you.', [103, 115, 8]],
  ['Heat Pump Season', 'Answers for the questions that come with the first cold week.', [130, 11, 136]],
  ['When a Customer Is Upset', 'Listen, apologise, put it right.', [102, 10, 113, 18]],
  ['Installer Toolkit', 'Fit it once, and never hear of it again.', [134, 9, 15, 137, 135]],
  ['Listen on the Way', 'Ninety seconds each, for the walk from the van.', [3, 18, 19, 20]],
  ['Plan a Better Week', 'Less driving, and more of the visits that matter.', [123, 14, 118, 117]],
  ['Doing the Right Thing', 'Our code, and the awkward moments that test it.', [119, 120, 103]],
  ['Emergencies', 'What to do before help arrives.', [101, 105, 110]],
  ['Know the Range', 'Every product and plan that you can offer.', [129, 130, 131, 132]],
  ['Questions That Sell', 'Find the need before you open the brochure.', [124, 4, 128]],
  ['Fault-Finding', 'Measure first, replace second.', [135, 141, 9]],
  ['Coffee Break Reads', 'None takes longer than the cup.', [6, 10, 13, 14, 12]],
  ['Stories from the Field', 'Colleagues tell what happened, and what they learnt.', [114, 18, 17, 3]],
  ['Up on the Roof', 'For everyone who fits or services outdoor units.', [108, 12, 110]],
  ['Your Numbers', 'Read the weekly report, and act on one line of it.', [118, 14, 117]],
  ['Being a Good Buddy', 'For those with a new colleague in the passenger seat.', [13, 138, 139]],
  ['Renewals and Loyalty', 'Keep the customers that we already have.', [131, 113, 1]],
  ['Paperwork Made Quick', 'Notes, claims and the app, done before you drive off.', [112, 121, 116]],
  ['Negotiating with Businesses', 'For offices, schools and hotels.', [126, 127, 125]],
  ['This Quarter at Acme', 'Results, launches and your questions.', [122, 104, 132]],
  ['Look After Your Back', 'It has to last the whole career.', [109, 16]],
  ['Morning Huddles', 'One short module for whoever opens the day.', [140]],
  ['Zero Repeat Visits', 'What the best depots do differently.', [17, 112, 9, 1]],
];

/**
 * Each call makes new objects and new lists, so changing a result leaves the rows as they were.
 * Order and duplicates are kept. The first row, which ends in 105, 136, 4, 3, becomes 105, 136,
 * "artifact-4", "artifact-3", in the same form as the artifactIds of the course collections. The
 * limit is strict: 99 would be an artifact and 100 a module, so an artifact numbered 100 or more
 * can't be written in these rows. Nothing here checks that a number exists.
 */
export const makeContentCollections = () =>
  rows.map(([name, description, items], index): ContentCollection => ({
    id: index + 1,
    name,
    description,
    itemIds: items.map((number) => (number < 100 ? `artifact-${number}` : number)),
  }));
