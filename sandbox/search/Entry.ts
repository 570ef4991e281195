import type { Skill } from '../records/skills';

/** A module or an artifact as one learner can find it. */
export interface Entry<Answer = unknown> {
  id: number | string;
  kind: 'module' | 'artifact';
  /** "Classroom", "Podcast" … */
  typeName: string;
  name: string;
  description: string;
  imageUrl?: string;
  skills: Skill[];
  provider: string;
  providerImageUrl: string;
  partnerId?: number;
  /** The first is the primary one. */
  tags: string[];
  /** Found by "tag:", but offered by no filter. */
  hiddenTags: string[];
  activityNames: string[];
  languages: string[];
  seconds: number;
  publishedOn: string;
  learnerCount: number;
  /** None unless the learner is enrolled. */
  status?: Status;
  /** The record that a list sends for it. */
  answer: Answer;
}

export const Statuses = { NOT_STARTED: 0, IN_PROGRESS: 1, COMPLETED: 2 } as const;

export type Status = (typeof Statuses)[keyof typeof Statuses];

export const isEnrolled = ({ status }: Entry) => status !== undefined;

export const isOfSkill = ({ skills }: Entry, id: number) => skills.some(({ skillId }) => skillId === id);

export const byPopularity = (a: Entry, b: Entry) => b.learnerCount - a.learnerCount;

export const byRecency = (a: Entry, b: Entry) => b.publishedOn.localeCompare(a.publishedOn);
