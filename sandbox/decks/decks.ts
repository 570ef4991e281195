/*
 * Holds written decks and the table that finds them by name. A deck joins a look to its cards in
 * the order they are shown, and the builders run once, when the module loads. deckOf looks up the
 * activity's name, so a key must equal that name to the letter. Numbers and ids come from a card's
 * position, so inserting a card shifts those of the cards after it.
 */
import type { Deck } from './Card';
import {
  card,
  choice,
  cover,
  heading,
  list,
  note,
  picture,
  pictureOnly,
  statement,
  text,
  video,
} from './cardBuilders';
import { wordsThatCalm } from './wordsThatCalm';

/**
 * Ten cards: a statement at either end, with six notes and two lists between them. The three notes
 * with a picture hold two items and get template '1', while the other cards hold one and get '12'.
 * It opens with a statement and not a cover, so it has no background picture.
 */
const realOrFake: Deck = {
  look: { previewLayout: 'fixed', themeBackgroundColor: '#3d2f8f', themeColor: '#efeefd' },
  cards: [
    statement('Real or Fake?', 'Ten seconds are enough, if you know where to look.'),
    note(
      'Fake: look at the sender',
      'That is <strong>rn</strong>, not <strong>m</strong>. Tap the name to see the whole address.',
      picture('sender'),
    ),
    note(
      'Fake: it hurries you',
      'A deadline of minutes is there to stop you thinking. Acme never closes an account by text message.',
      picture('hurry'),
    ),
    note(
      'Fake: read the link backwards',
      'The owner stands at the <strong>end</strong> of the address. Anybody can put our name in front.',
      picture('link'),
    ),
    note(
      'Real: you expected it',
      'You asked for a code a moment ago, and it arrives without a link. Type it in yourself, and tell it to nobody.',
    ),
    note(
      'Fake: the boss needs gift cards',
      'A new number, a secret, a purchase. Call your manager on the number that you already have.',
    ),
    note(
      'Fake: an invoice you never ordered',
      'Leave the attachment closed. If it is real, Finance has it too.',
    ),
    card(
      text(
        heading('Acme will never ask for'),
        list(
          'ul',
          'Your password',
          'A one-time code',
          "A customer's card number",
          'An app from outside the store',
        ),
      ),
    ),
    card(
      text(
        heading('Tapped it anyway?'),
        list(
          'ol',
          'Close the page',
          'Change your password',
          'Call the help desk: nobody is blamed for reporting',
        ),
      ),
    ),
    statement('Stop. Look. Report.', 'One report protects all your colleagues.'),
  ],
};

/**
 * The picture function is handed straight to map, which also passes an index; that works as long
 * as picture takes a single parameter. Being items and not strings, these options give the card
 * template 'quiz_5', and the hard hat is group '1'. The question without options has no item of
 * group '1', so judge returns undefined for a list that names it, and false for an empty list.
 */
const harnessChecks: Deck = {
  look: { previewLayout: 'floating', themeBackgroundColor: '#9a3418', themeColor: '#ffffff' },
  cards: [
    cover('Harness Checks', 'One minute on the ground', 'harness'),
    pictureOnly('four-checks'),
    note(
      'Label',
      'Is it yours, and is the next inspection still ahead? If you cannot read the label, the harness has <strong>failed</strong>.',
    ),
    note('Webbing', 'Run every strap through your bare hands. Feel for cuts, stiff patches and burns.'),
    note(
      'Stitching',
      'The thread has another colour so that you can see it. One pulled stitch is one too many.',
    ),
    note('Buckles', 'Close each one and pull. Look for rust, cracks and bent bars.'),
    choice(
      'What else goes up the ladder with you?',
      ['hard-hat', 'cap', 'headphones', 'sunglasses'].map(picture),
      [1],
      { isMandatory: false, score: 0 },
    ),
    // Its options were pictures of buckles, and have been deleted.
    choice('Which buckle does your own harness have?', [], [1], { score: 0 }),
    statement('In doubt? Tag it out.', 'The depot swaps a harness the same day.'),
  ],
};

/**
 * The key is what the customer says and the value is the advice. Keys like these keep the order in
 * which they are written, and that becomes the order of the cards. The cover below speaks of
 * eleven things, so its words must change when an entry is added or removed.
 */
const objections = {
  'It costs too much': 'Ask: "Compared with what?" You cannot answer until you know.',
  'I saw it cheaper online': 'Put both offers side by side: fitting, first filters and two years of visits.',
  'Bottled water is fine': 'Work out their year of bottles together. Let them say the sum.',
  'I need to ask at home': 'Offer to come back when everybody is in, and agree on the day.',
  'Not this month': 'Show the monthly plan. The price stays the same.',
  'The filters will be dear': 'Name the yearly cost before they guess a higher one.',
  'My old one still works': 'Test its water in front of them, and be honest if it is good.',
  'My neighbour paid less': 'Ask which model. Most often it is the smaller one.',
  'Give me a discount': 'Trade, never give: a longer plan, or a referral.',
  'We may be moving': 'We move it with them, once, for free.',
  "I'll think about it": 'Ask which part they would like to think about, then wait.',
};

/**
 * The eleven entries make fourteen cards: the cover, a note for each objection, the video and the
 * closing statement. The quotation marks are added here, so the entries above go without them.
 */
const objectionAndAnswer: Deck = {
  look: { previewLayout: 'floating', themeBackgroundColor: '#3d2f8f', themeColor: '#ffffff' },
  cards: [
    cover('Objection and Answer', 'Eleven things you will hear this week', 'price'),
    ...Object.entries(objections).map(([objection, answer]) => note(`"${objection}"`, answer)),
    card(video('upright')),
    statement('Value first.', 'A discount is the last thing you offer.'),
  ],
};

/**
 * Also the deck that deckOf falls back on when an activity's name has none, so its key below must
 * stay. It has six cards: an activity with a volume of 8 and no skipped cards gets these and two
 * spare part cards.
 */
const modelsAtAGlance: Deck = {
  look: { previewLayout: 'floating', themeBackgroundColor: '#17488c', themeColor: '#ffffff' },
  cards: [
    cover('Models at a Glance', 'Four purifiers, and their parts', 'models'),
    note('Clear 100', 'On the counter, without plumbing. For one or two people on town water.'),
    note('Clear 200', 'On the wall, with a UV lamp. For soft water that is not always safe.'),
    note('Clear 300', 'Under the sink, with a membrane. For families on hard water or a well.'),
    note('Clear 500', 'Without a tank, two litres a minute. For large households and small offices.'),
    pictureOnly('filter-order'),
  ],
};

/** By their activity's name. */
export const decks: Record<string, Deck> = {
  'Words That Calm': wordsThatCalm,
  'Real or Fake?': realOrFake,
  'Harness Checks': harnessChecks,
  'Objection and Answer': objectionAndAnswer,
  'Models at a Glance': modelsAtAGlance,
};
