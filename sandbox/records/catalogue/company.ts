/*
 * Lists the modules on the company itself, self-paced ones and a live town hall, all placed under
 * one skill. Each entry gives its texts and rules, and its activities in the order in which they
 * are to appear.
 */
import { OWN_ADDRESS } from '../../server/ownAddress';
import { Providers } from '../partners';
import { skills } from '../skills';
import { document, interactive, quiz, translated, video, weblink } from './activityBuilders';
import { live, selfPaced, underSkill } from './moduleBuilders';

/**
 * Module 120 names 119 by both id and name, so a new name must be entered twice. The Yearly
 * Confirmation passes undefined for its minutes, which means no time limit and an estimate of five
 * minutes, and 0 for its reattempts. The spare parts catalogue would be put at 400 minutes for its
 * 200 pages, so its duration is replaced by 20 minutes after the spread. In the claim form's
 * address only OWN_ADDRESS is filled in here; {firstName} and {userEmail} have no dollar sign and
 * stay in the text as placeholders.
 */
export const company = () =>
  underSkill(skills.company, [
    selfPaced(106, 'Welcome to Acme', {
      description: 'Who we are, what we make and whom to ask.',
      hasCertificate: true,
      rating: 4.7,
      steps: [
        translated(
          video('Clean Water, Warm Homes', 5),
          'Une eau pure, un foyer chaleureux',
          'साफ़ पानी, आरामदेह घर',
        ),
        document('Your First Thirty Days', 5, 'pptx'),
      ],
    }),
    selfPaced(119, 'Our Code of Conduct', {
      description: 'What colleagues and customers can expect of you, and how to speak up.',
      isOrdered: true,
      hasCertificate: true,
      steps: [
        translated(document('The Code', 6), 'Le code de conduite', 'आचार संहिता'),
        translated(video('Speaking Up', 4), 'Oser en parler', 'अपनी बात खुलकर कहें'),
        quiz('Yearly Confirmation', 5, undefined, 0),
      ],
    }),
    selfPaced(120, 'Gifts, Favours and Bribes', {
      description: 'Where a thank-you ends and a problem begins.',
      preRequisiteModules: [{ moduleId: 119, name: 'Our Code of Conduct' }],
      steps: [interactive('Six Awkward Offers', 12), quiz('Accept, Declare or Refuse?', 6, 8)],
    }),
    selfPaced(121, 'Claiming Travel Expenses', {
      description: 'Mileage, meals and receipts: get paid back within the week.',
      // The one without a picture, for the default poster.
      moduleImageUrl: undefined,
      steps: [
        document('What You Can Claim', 2),
        weblink('The Claim Form', `${OWN_ADDRESS}/pages/claims/?name={firstName}&email={userEmail}`),
      ],
    }),
    selfPaced(141, 'The Field Handbook', {
      description: 'Your working day, the fault chart and every spare part. Download it for the basement.',
      isOrdered: true,
      steps: [
        document('A Day in the Field', 3, 'pptx'),
        document('Fault-Finding Chart', 2),
        { ...document('Spare Parts Catalogue', 200), estimatedDuration: 20 * 60 },
      ],
    }),
    live(122, 'Quarterly Town Hall', {
      description: 'Results, plans and your questions, with the leadership team.',
      at: [6, 10],
      provider: Providers.ZOOM,
    }),
  ]);
