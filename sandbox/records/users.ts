import { OWN_ADDRESS } from '../server/ownAddress';

export const UserIds = {
  asha: 1001,
  mateo: 1002,
  tara: 1003,
  kenji: 1004,
  noor: 1005,
  diego: 1006,
  helen: 1007,
  leo: 1008,
  farid: 1009,
} as const;

/** Somebody who has left: what they wrote is still there, but nothing else of them. */
export const FORMER_COLLEAGUE = 1090;

/** An account without a name: the tablet that everybody in a warehouse uses. */
export const SHARED_TABLET = 1091;

export const Contexts = { TRAINER: 1, LEARNER: 2, STUDENT: 5 } as const;

export const UserStatus = { ACTIVE: 1, GUEST: 4 } as const;

/** What the organisation gives to a new colleague, who must change it at once. */
export const DEFAULT_PASSWORD = 'Welcome@Acme';

export interface User {
  userId: number;
  /** Who this is, for the list that the sandbox prints. */
  role: string;
  userName: string;
  password: string;
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
  roleName: string;
  userImage: string;
  contexts: number[];
  managerId?: number;
  /** Whom they report to in the second way: see managerTypes.ts. */
  projectLeadId?: number;
  employeeBand: number;
  /** One of the choices of the user-defined field "Region". */
  region: number;
  emergencyContact: string;
  walletBalance: number;
  userPreferredLanguage: string | null;
  clientSegment: 'Corporate' | 'K12';
  userStatus: number;
  hasSecondFactor?: boolean;
  /** Where the organisation has the growth product, others begin with the onboarding. */
  isUserOnboarded: boolean;
  /** Proves the mobile number by a code, then chooses a password. */
  needsFirstPassword?: boolean;
  codesSentToday: number;
  /** Bars every sign-in with this code: 8 locked, 9 disabled, 13 password expired … */
  failureCode?: number;
}

type Details = Pick<User, 'firstName' | 'lastName' | 'roleName'> & Partial<User>;

export const person = (userId: number, userName: string, details: Details): User => ({
  userId,
  userName,
  role: 'learner',
  password: `${userName}1234`,
  email: `${userName}@example.com`,
  mobileNumber: `9198${String(userId - 1000).padStart(8, '0')}`,
  userImage: '',
  contexts: [Contexts.LEARNER],
  employeeBand: 12,
  region: 2,
  emergencyContact: '',
  walletBalance: 0,
  userPreferredLanguage: 'en',
  clientSegment: 'Corporate',
  userStatus: UserStatus.ACTIVE,
  isUserOnboarded: true,
  codesSentToday: 0,
  ...details,
});

export const makeUsers = (): User[] => [
  person(UserIds.asha, 'asha', {
    firstName: 'Asha',
    lastName: 'Rao',
    roleName: 'Field Officer',
    userImage: `${OWN_ADDRESS}/img/asha.png`,
    managerId: UserIds.mateo,
    emergencyContact: 'Vikram Rao, +91 98200 55510',
    walletBalance: 12.5,
  }),
  person(UserIds.mateo, 'mateo', {
    role: 'manager',
    firstName: 'Mateo',
    lastName: 'Lindqvist',
    roleName: 'Area Manager',
    userImage: `${OWN_ADDRESS}/img/mateo.png`,
    employeeBand: 13,
    walletBalance: 40,
  }),
  person(UserIds.tara, 'tara', {
    role: 'trainer',
    firstName: 'Tara',
    lastName: 'Okafor',
    roleName: 'Lead Trainer',
    userImage: `${OWN_ADDRESS}/img/tara.png`,
    contexts: [Contexts.TRAINER, Contexts.LEARNER],
    employeeBand: 13,
  }),
  person(UserIds.kenji, 'kenji', {
    role: 'second factor',
    firstName: 'Kenji',
    lastName: 'Watanabe',
    roleName: 'Service Engineer',
    hasSecondFactor: true,
  }),
  person(UserIds.noor, 'noor', {
    role: 'first password',
    firstName: 'Noor',
    lastName: 'Haddad',
    roleName: 'Sales Associate',
    needsFirstPassword: true,
  }),
  person(UserIds.diego, 'diego', {
    role: 'default password',
    firstName: 'Diego',
    lastName: 'Ferreira',
    roleName: 'Installer',
    password: DEFAULT_PASSWORD,
  }),
  person(UserIds.helen, 'helen', {
    role: 'no learner',
    firstName: 'Helen',
    lastName: 'Brandt',
    roleName: 'Course Author',
    contexts: [Contexts.TRAINER],
    employeeBand: 13,
  }),
  person(UserIds.leo, 'leo', {
    role: 'pupil',
    firstName: 'Leo',
    lastName: 'Mensah',
    roleName: 'Year 10 Pupil',
    contexts: [Contexts.STUDENT],
    clientSegment: 'K12',
  }),
  person(UserIds.farid, '9800000009', {
    role: 'mobile number',
    firstName: 'Farid',
    lastName: 'Qureshi',
    roleName: 'Delivery Driver',
    password: 'farid1234',
    email: 'farid@example.com',
  }),
  person(SHARED_TABLET, 'warehouse.nashik', {
    role: 'shared tablet',
    firstName: '',
    lastName: '',
    roleName: '',
    employeeBand: 0,
  }),
];

/** The server doesn't mind the case of a user name. */
export const findUser = (users: User[], userName: unknown) =>
  users.find((user) => user.userName === String(userName).toLowerCase());

export const findUserByEmail = (users: User[], email: string) =>
  users.find((user) => user.email.toLowerCase() === email.toLowerCase());

/** For orders, where an unknown name is the test's mistake. */
export function userNamed(users: User[], userName: string) {
  const user = findUser(users, userName);
  if (!user) throw new Error(`The sandbox has no user "${userName}".`);
  return user;
}
