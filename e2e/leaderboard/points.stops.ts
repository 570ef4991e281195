import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'my points',
    route: 'LeaderBoardUserLogs',
    shows: ['Attended the external Classroom Module "First Aid Refresher"'],
  },
  { name: 'the rule book', route: 'LeaderboardRuleBook', shows: ['Pass a quiz', '80 %'] },
  {
    name: 'a colleague',
    route: 'LeaderboardUsersProfileView',
    params: ({ users }) => {
      const { userId, firstName, lastName, userImage } = users.find(({ userName }) => userName === 'mateo')!;
      return { userId, userFullName: `${firstName} ${lastName}`, userImage, userRank: 41, userScore: 1234.6 };
    },
    shows: ['Profile of Mateo Lindqvist', 'User ID', '1235 Pts'],
  },
];
