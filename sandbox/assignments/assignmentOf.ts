import type { Activity } from '../records/activities';
import { elsewhere } from '../records/addresses';

interface Question {
  /** Written as richText reads it. */
  text: string;
  maxPoint: number | string;
  isAttachmentMandatory?: boolean;
  attachmentIds?: number[];
  /** What is assessed, and its weight in per cent. */
  rubric?: Record<string, number>;
}

interface Written {
  questions: Question[];
  allowAttachment?: boolean;
  allowWebcam?: boolean;
  allowGrading?: boolean;
  attachmentIds?: number[];
  /** With one, the activity is completed by passing, not by handing in. */
  passPercentage?: number;
  reattempts?: number;
}

/** By their activity's name, up to a colon. */
const written: Record<string, Written> = {
  'Rewrite This Note': {
    allowGrading: true,
    questions: [
      {
        text: 'A colleague left this note. Rewrite it so that the next person knows what was found, done and promised.\n> Leak again. Fixed it, sort of. Customer not happy. Needs part.',
        maxPoint: 10,
        // Left over from when this assignment took files.
        isAttachmentMandatory: true,
        rubric: {
          'Says what was found, and where': 40,
          'Says what was done': 30,
          'Names the next step and its date': 30,
        },
      },
    ],
  },
  'Tell Us About a Hard Visit': {
    allowAttachment: true,
    allowWebcam: true,
    allowGrading: true,
    attachmentIds: [16],
    questions: [
      {
        text: '## What happened?\nThink of a visit on which a customer was upset. Leave out their name and address.\n- What had gone wrong **before** you arrived?\n- What did they say first?',
        maxPoint: 10,
        attachmentIds: [17],
        rubric: { "Tells it from the customer's side": 60, 'Keeps facts and opinions apart': 40 },
      },
      {
        text: '## What did you say?\nWrite down your own words, as well as you remember them.\n1. Your first sentence\n1. The step that you agreed on\n1. What you would say _differently_ today',
        maxPoint: '5',
        rubric: { 'Names the feeling before the fix': 50, 'Agrees on a step with a time': 50 },
      },
      {
        text: `## Show us\nRecord your better opening, or attach your visit note. [Our service promise](${elsewhere('Our Service Promise')}) may help.\n> We listen first, and we call when we said we would.`,
        maxPoint: 5,
        isAttachmentMandatory: true,
        rubric: { 'Calm, clear and in your own words': 100 },
      },
    ],
  },
  'Your Opening Words': {
    allowAttachment: true,
    allowGrading: true,
    passPercentage: 60,
    reattempts: 1,
    questions: [
      {
        text: 'A customer you have never met opens the door. Write down what you say before you step in.',
        maxPoint: 10,
        rubric: {
          'Gives name, company and badge': 30,
          'Says why you have come': 40,
          'Says how long it will take': 30,
        },
      },
    ],
  },
  'Record Your Reply': {
    allowWebcam: true,
    allowGrading: true,
    passPercentage: 60,
    reattempts: 1,
    questions: [
      {
        text: 'Answer this customer in a minute or less. Record it, or write it down.\n> The one I saw online costs a third less.',
        maxPoint: '10',
        rubric: { 'Asks before answering': 50, 'Shows value without a discount': 50 },
      },
    ],
  },
  'Photograph Your Installation': {
    allowAttachment: true,
    allowGrading: true,
    attachmentIds: [11, 12, 13, 14, 15],
    questions: [
      {
        text: 'Attach a photo of your last Clear 300, with **no people** in it. We want to see:\n- the bracket\n- the inlet valve\n- the drain hose',
        maxPoint: 20,
        isAttachmentMandatory: true,
        rubric: { 'Level and firmly mounted': 40, 'Hoses without kinks': 40, 'The place is left clean': 20 },
      },
    ],
  },
  'Plan Next Week': {
    allowAttachment: true,
    questions: [
      { text: 'Which five accounts come first next week, and why?', maxPoint: '' },
      { text: 'Which visits will you drop, or replace by a call?', maxPoint: '' },
    ],
  },
  'Site Report': {
    allowAttachment: true,
    allowGrading: true,
    questions: [
      {
        text: 'Where do water, power and drain come from?',
        maxPoint: 10,
        rubric: { 'Names all three, with their distance': 60, 'Gives the pressure at the tap': 40 },
      },
      {
        text: 'What did you do, and in which order?',
        maxPoint: 10,
        rubric: { 'Makes the place safe first': 50, 'Flushes the filters long enough': 50 },
      },
      {
        text: 'What must the next person know?',
        maxPoint: 10,
        rubric: { 'Says what could fail, and how to see it': 100 },
      },
    ],
  },
  'Bring a Deal You Lost': {
    allowGrading: true,
    questions: [
      { text: 'What did the buyer want, and what did you offer?', maxPoint: '' },
      { text: 'At which moment did you feel it slip away?', maxPoint: '' },
    ],
  },
};

/** It differs from the activity's id, so that one can't pass for the other. */
export const ASSIGNMENT_ID_OFFSET = 50_000;

export type Assignment = ReturnType<typeof assignmentOf>;

/** The questions of activity 1024 are 10241, 10242 and so on. */
export function assignmentOf({ activityId, name }: Activity) {
  const { questions, ...settings } = written[name.split(':')[0]!] ?? written['Rewrite This Note']!;
  return {
    ...settings,
    takesFiles: !!settings.allowAttachment || !!settings.allowWebcam,
    assignmentId: ASSIGNMENT_ID_OFFSET + activityId,
    questions: questions.map((question, index) => ({ ...question, questionId: activityId * 10 + index + 1 })),
  };
}

export const activityIdOfQuestion = (questionId: unknown) => Math.floor(Number(questionId) / 10);

export const TARGET_SCORE = 10;

export const rubricOf = ({ questionId, rubric = {} }: Assignment['questions'][number]) =>
  Object.entries(rubric).map(([rubricDefinition, weightage], index) => ({
    rubricId: questionId * 10 + index + 1,
    rubricDefinition,
    targetScore: TARGET_SCORE,
    weightage,
  }));
