/*
 * Builds the cards of a training deck as plain data. Small functions wrap words in styled HTML,
 * text joins those blocks into one item, and the card functions gather items under a template id.
 * Question cards go through quiz, which puts the question's text before the options and fills in
 * the usual settings. Numbers and ids are not given here; they follow from a card's place in its
 * deck.
 */
import { OWN_ADDRESS } from '../server/ownAddress';
import { QuestionTypes, type Card, type Item, type Question } from './Card';

const ItemTypes = { TEXT: 1, IMAGE: 2, VIDEO: 3, AUDIO: 4 } as const;

/** As the authoring tool writes them. */
export const ROBOTO = "'Roboto', sans-serif";
export const MONTSERRAT = "'Montserrat', sans-serif";
export const OSWALD = "'Oswald', sans-serif";

const BLANK_LINE = '<p><br></p>';

/**
 * Words go in as HTML, so a caller may pass tags, as heading does. The font names use single
 * quotes because a double quote would end the style attribute.
 */
export const paragraph = (words: string, size = 18, font = ROBOTO, align = 'left') =>
  `<p style="text-align: ${align};"><span style="font-family: ${font}; font-size: ${size}px;">${words}</span></p>`;

export const heading = (words: string) => paragraph(`<strong>${words}</strong>`, 24, MONTSERRAT);

export const list = (tag: 'ul' | 'ol', ...points: string[]) =>
  `<${tag} style="font-family: ${ROBOTO}; font-size: 18px;">${points.map((point) => `<li>${point}</li>`).join('')}</${tag}>`;

export const text = (...blocks: string[]): Item => ({
  itemType: ItemTypes.TEXT,
  content: { htmlContent: blocks.join(BLANK_LINE) },
});

export const picture = (name: string): Item => ({
  itemType: ItemTypes.IMAGE,
  content: {},
  media: `img/cards/${name}.png`,
});

/**
 * The thumbnail gets its full address here because content is sent as it stands, while media stays
 * a relative path that addressOf completes later.
 */
export const video = (name: 'practice' | 'upright'): Item => ({
  itemType: ItemTypes.VIDEO,
  content: { isVertical: name === 'upright', thumbnailConsumableUrl: `${OWN_ADDRESS}/video/${name}.png` },
  media: `video/${name}.mp4`,
});

export const sound: Item = { itemType: ItemTypes.AUDIO, content: {}, media: 'audio/chime.mp3' };

/**
 * The count of items picks the template: a note alone gets '12', a note under a picture gets '1'.
 */
export const card = (...items: Item[]): Card => ({ templateId: items.length > 1 ? '1' : '12', items });

export const pictureOnly = (name: string): Card => ({ templateId: '9', items: [picture(name)] });

/** A heading over a thought, perhaps under a picture or a video. */
export const note = (title: string, words: string, ...above: Item[]) =>
  card(...above, text(heading(title), paragraph(words)));

/** Large words in the middle of the card. */
export const statement = (words: string, small: string, font = OSWALD) =>
  card(
    text(paragraph(`<strong>${words}</strong>`, 34, font, 'center'), paragraph(small, 18, font, 'center')),
  );

export const cover = (title: string, small: string, background: string): Card => ({
  ...statement(title, small, MONTSERRAT),
  background: `img/cards/${background}.png`,
});

/**
 * Returns a copy, so an item used elsewhere keeps its own content. On equal keys the new content
 * wins.
 */
const withContent = (item: Item, content: object): Item => ({
  ...item,
  content: { ...item.content, ...content },
});

function quiz(
  templateId: string,
  words: string,
  items: Item[],
  settings: Pick<Question, 'type' | 'right'> & Partial<Question>,
): Card {
  const usual = {
    isMandatory: true,
    score: 10,
    negativeScore: 0,
    duration: 0,
    reattemptCount: 0,
    explanation: '',
  };
  return {
    templateId,
    items: [
      withContent(text(paragraph(`<strong>${words}</strong>`, 18, MONTSERRAT)), { type: 'question' }),
      ...items,
    ],
    question: { ...usual, ...settings },
  };
}

/** Options are texts or pictures, and count from 1. */
export function choice(
  words: string,
  options: (string | Item)[],
  right: number[],
  settings?: Partial<Question>,
) {
  // The group is a string because judge compares it strictly with right, which is turned into
  // strings below: the third option has group '3'.
  const items = options.map((option, index) =>
    withContent(typeof option === 'string' ? text(paragraph(option, 16)) : option, {
      type: 'option',
      group: String(index + 1),
    }),
  );
  // One right number makes a single choice and [1, 3] a multiple choice. The first option alone
  // decides the template, so texts and pictures should not be mixed.
  const type = right.length > 1 ? QuestionTypes.MULTI_CHOICE : QuestionTypes.SINGLE_CHOICE;
  return quiz(typeof options[0] === 'string' ? 'quiz_1' : 'quiz_5', words, items, {
    type,
    right: right.map(String),
    ...settings,
  });
}

export function match(words: string, pairs: Record<string, string>, settings?: Partial<Question>) {
  // A pair gives two neighbouring items, source before target, with the same group: three pairs
  // have groups 1, 1, 2, 2, 3, 3. That shared group is the solution, which is why right stays
  // empty.
  const items = Object.entries(pairs).flatMap((pair, index) =>
    pair.map((side, column) =>
      withContent(text(paragraph(side, 14)), {
        type: 'option',
        group: String(index + 1),
        matchEntityType: column ? 'target' : 'source',
      }),
    ),
  );
  return quiz('quiz_6', words, items, { type: QuestionTypes.MATCH_OPTIONS, right: [], ...settings });
}
