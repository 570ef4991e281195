import type { Deck } from './Card';
import {
  card,
  choice,
  cover,
  heading,
  list,
  match,
  note,
  paragraph,
  picture,
  sound,
  statement,
  text,
  video,
} from './cardBuilders';

/** It has every kind of card and question. */
export const wordsThatCalm: Deck = {
  look: { previewLayout: 'floating', themeBackgroundColor: '#0b5c61', themeColor: '#ffffff' },
  cards: [
    cover('Words That Calm', 'What to say when a customer is upset', 'calm'),
    card(
      text(
        heading('Feelings first, facts second'),
        paragraph('Nobody hears a solution until they feel <strong>heard</strong>.'),
        list('ul', 'Let them finish', 'Name what you hear', 'Ask before you explain'),
      ),
    ),
    choice(
      'A customer opens the door and says: "This is the third time!" What do you say?',
      [
        'Please calm down.',
        'That sounds frustrating. Tell me what happened.',
        'I was not here the other two times.',
      ],
      [2],
      {
        explanation: paragraph(
          'Naming the feeling shows that you are <strong>on their side</strong>. Being told to calm down has never calmed anybody.',
          16,
        ),
      },
    ),
    note(
      'Say it back',
      '"So the tap has dripped since Monday, and you took a day off for nothing." When they answer <strong>yes</strong>, the worst is over.',
      picture('conversation'),
    ),
    choice(
      'The part is not in your van. Which promise helps most?',
      [
        'Somebody will be in touch.',
        'It should be soon.',
        "I'll call you by four o'clock today.",
        "I'll see what I can do.",
      ],
      [3],
      { reattemptCount: 2 },
    ),
    note(
      'Slow down',
      'Watch the pause before the answer. Two seconds of silence say that you have listened.',
      video('practice'),
    ),
    choice(
      'Which two take the heat out of a conversation?',
      ['Lower your voice', 'Quote the policy', 'Use their name', 'Talk faster'],
      [1, 3],
      { isMandatory: false, negativeScore: -2 },
    ),
    card(
      text(
        heading('Breathe before you ring'),
        paragraph(
          'Follow the notes: <strong>in</strong> while they rise, <strong>out</strong> while they fall. Then go to the door.',
        ),
      ),
      sound,
    ),
    // Its picture has been deleted from the store.
    note(
      "When you don't know",
      'Say so. "I am not sure, and I will find out by noon" earns more trust than a guess.',
      picture('deleted'),
    ),
    match('Swap each phrase for a better one', {
      "That's not my job": "I'll find who can help",
      "You're wrong": "Let's check it together",
      "I can't": 'Here is what I can do',
    }),
    match(
      'Quickly: what does each customer need?',
      { Angry: 'Let them finish', Worried: 'Explain each step', 'In a hurry': 'Give a finishing time' },
      { duration: 20 },
    ),
    statement('Listen. Name it.<br>Agree on a step.', 'Try it on your next hard visit.'),
  ],
};
