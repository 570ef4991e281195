import { OWN_ADDRESS } from '../server/ownAddress';

export const UserIds = { asha: 1001, mateo: 1002, tara: 1003 } as const;

const Contexts = { TRAINER: 1, LEARNER: 2 } as const;

export interface User {
  userId: number;
  role: 'learner' | 'manager' | 'trainer';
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
  employeeBand: number;
  walletBalance: number;
  userPreferredLanguage: string;
}

export const makeUsers = (): User[] => [
  {
    userId: UserIds.asha,
    role: 'learner',
    userName: 'asha',
    password: 'asha1234',
    firstName: 'Asha',
    lastName: 'Rao',
    email: 'asha@example.com',
    mobileNumber: '919800000001',
    roleName: 'Field Officer',
    userImage: `${OWN_ADDRESS}/img/asha.png`,
    contexts: [Contexts.LEARNER],
    managerId: UserIds.mateo,
    employeeBand: 12,
    walletBalance: 12.5,
    userPreferredLanguage: 'en',
  },
  {
    userId: UserIds.mateo,
    role: 'manager',
    userName: 'mateo',
    password: 'mateo1234',
    firstName: 'Mateo',
    lastName: 'Lindqvist',
    email: 'mateo@example.com',
    mobileNumber: '919800000002',
    roleName: 'Area Manager',
    userImage: `${OWN_ADDRESS}/img/mateo.png`,
    contexts: [Contexts.LEARNER],
    employeeBand: 13,
    walletBalance: 40,
    userPreferredLanguage: 'en',
  },
  {
    userId: UserIds.tara,
    role: 'trainer',
    userName: 'tara',
    password: 'tara1234',
    firstName: 'Tara',
    lastName: 'Okafor',
    email: 'tara@example.com',
    mobileNumber: '919800000003',
    roleName: 'Lead Trainer',
    userImage: `${OWN_ADDRESS}/img/tara.png`,
    contexts: [Contexts.TRAINER, Contexts.LEARNER],
    employeeBand: 13,
    walletBalance: 0,
    userPreferredLanguage: 'en',
  },
];

/** The server doesn't mind the case of a user name. */
export const findUser = (users: User[], userName: unknown) =>
  users.find((user) => user.userName === String(userName).toLowerCase());
