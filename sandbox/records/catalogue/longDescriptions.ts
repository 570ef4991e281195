/**
 * Builds the long HTML descriptions that underSkill looks up by module id and stores as a module's
 * about. Each is an opening paragraph, a fixed heading, a bulleted list of goals and a closing
 * paragraph. The text goes into the markup unescaped, so authors can use tags such as em and
 * strong, but must write a literal ampersand as an entity, as module 101 does. The goals are
 * joined with an empty separator, since an array put straight into a template would gain commas. A
 * module without an entry gets undefined, which the record's type makes callers expect.
 */
const about = (opening: string, goals: string[], closing: string) =>
  `<p>${opening}</p><p><strong>Afterwards you can</strong></p>` +
  `<ul>${goals.map((goal) => `<li>${goal}</li>`).join('')}</ul><p>${closing}</p>`;

/** What authors have written at length, by module id. The others have only their one line. */
export const longDescriptions: Record<number, string | undefined> = {
  101: about(
    'A small fire doubles in size every minute. This module shows what to do in the first two, in a depot, in the van or in a customer’s kitchen.',
    [
      'raise the alarm and find the nearest way out',
      'choose the right extinguisher',
      'tell when to leave a fire alone',
    ],
    'Everybody takes it <em>once a year</em>. Questions go to Health &amp; Safety.',
  ),
  117: about(
    'Your account list knows where next month’s orders will come from. Three hours with a spreadsheet will make it tell you.',
    [
      'sort and filter a thousand accounts',
      'sum up sales by area and month',
      'draw a chart that your manager can read',
    ],
    'The course is a partner’s, so <strong>your manager approves it</strong> first.',
  ),
  118: about(
    'Every Monday you get five numbers about your last week. Here is what each one means, and which of them you can change.',
    [
      'read first-time fix, conversion and repeat visits',
      'tell a bad week from a bad habit',
      'pick one number to work on',
    ],
    'Have last Monday’s report at hand: you will compare it with a sample week.',
  ),
  119: about(
    'Customers let us into their homes. The Code says how we earn that trust, and what to do when something looks wrong.',
    [
      'name our five commitments',
      'spot a conflict of interest',
      'speak up, with or without giving your name',
    ],
    'You confirm the Code <em>every year</em>, in one attempt.',
  ),
  130: about(
    'Most customers have heard of heat pumps, and few know how one works. Explain it in three sentences, without a diagram.',
    [
      'describe how heat is moved instead of made',
      'work out a household’s yearly savings',
      'answer the five most common doubts',
    ],
    'No technical background is needed.',
  ),
  135: about(
    'Half of the pumps that come back to the depot have nothing wrong with them. Five measurements would have saved the swap.',
    [
      'measure voltage, resistance and continuity safely',
      'follow a fault from the socket to the pump',
      'prove a part faulty before you replace it',
    ],
    'Take <strong>Electrical Isolation in Practice</strong> before you open a live unit.',
  ),
};
