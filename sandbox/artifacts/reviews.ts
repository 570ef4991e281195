import { inDays } from '../records/dates';
import { UserIds, type User } from '../records/users';

export interface Review {
  artifactId: string;
  /** One of the sandbox's users, or the name of a colleague who never signs in. */
  by: number | string;
  rating: number;
  comments: string;
  reviewedOn: string;
}

const { asha, mateo, tara, kenji } = UserIds;

type Row = [by: Review['by'], rating: number, daysAgo: number, comments?: string];

const rows: Record<string, Row[]> = {
  'artifact-1': [
    ['Priya Nair', 5, 0.2, 'Tried the last question on three visits today. Two had something to ask.'],
    [
      kenji,
      4,
      1,
      'Good advice, though it assumes that you have a minute left. On a day with eight calls I am usually thinking about the next address before the van door is shut. What helped me was to pack the tools first and talk afterwards, so that the customer gets the end of the visit and not my back.',
    ],
    [tara, 5, 3, 'This goes into the course for new colleagues.'],
    [asha, 5, 6, 'I now wipe the worktop before I ask for the signature. People notice.'],
    ['Jonas Weber', 4, 6.1],
    [mateo, 5, 6.2, 'Short and true. We will talk about it in the Monday huddle.'],
    ['Lucie Marchand', 5, 6.3, 'Simple et très utile.'],
    ['Imran Sheikh', 3, 6.4, 'Fine for homes, less so for offices & shops, where visits take <10 minutes.'],
    ['Amara Diallo', 5, 6.5, 'The tip about the next service date is gold.'],
    ['Wei Chen', 4, 6.6],
    ['Sofia Rossi', 5, 6.7, 'Read it in the van between two calls.'],
    ['Rohit Verma', 4, 6.8, 'I would like a second part, on visits that went badly.'],
  ],
  'artifact-2': [['Meera Iyer', 4, 9, 'I show the first two minutes to customers.']],
  'artifact-3': [
    ['Zainab Joshi', 5, 4, 'Every word of it is true.'],
    ['Yusuf Demir', 4, 12],
  ],
  'artifact-4': [
    ['Hannah Novak', 5, 2, 'The kettle works every time.'],
    [kenji, 4, 8, 'Good to see somebody say that hard water is safe to drink.'],
    ['Kwame Boateng', 5, 15],
  ],
  'artifact-6': [['Arjun Kulkarni', 5, 20, 'Harder than it sounds.']],
  'artifact-9': [[kenji, 5, 30, 'Number three, every single week.']],
  'artifact-10': [['Elena Petrova', 4, 25]],
  'artifact-15': [['Marco Santos', 4, 40]],
};

/** Each artifact's newest first. */
export const makeReviews = () =>
  Object.entries(rows).flatMap(([artifactId, reviews]) =>
    reviews.map(([by, rating, daysAgo, comments = '']): Review => ({
      artifactId,
      by,
      rating,
      comments,
      reviewedOn: inDays(-daysAgo),
    })),
  );

const FIRST_COLLEAGUE_ID = 60_000;

export function reviewAnswer(users: User[], { by, rating, comments, reviewedOn }: Review, index: number) {
  const user = users.find(({ userId }) => userId === by);
  const userDisplayName = user ? `${user.firstName} ${user.lastName}` : String(by);
  return {
    userId: user?.userId ?? FIRST_COLLEAGUE_ID + index,
    userName: user?.userName ?? userDisplayName,
    userDisplayName,
    profilePic: user?.userImage ?? '',
    rating,
    comments,
    // It is UTC, and doesn't say so.
    reviewedOn: reviewedOn.slice(0, 19),
  };
}
