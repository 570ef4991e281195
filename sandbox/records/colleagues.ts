import { acmeSite } from '../edition';
import { OWN_ADDRESS } from '../server/ownAddress';
import { person, UserIds, type User } from './users';

// By turns a woman and a man, as their portraits are (scripts/art/drawings/portraits.mjs).
const PEOPLE = `
Amara Diallo, Regional Manager
Jonas Weber, Area Manager
Priya Nair, Area Manager
Tomasz Kowalski, Area Manager
Lucie Marchand, Service Coordinator
Wei Chen, Service Engineer
Meera Iyer, Service Engineer
Rohit Verma, Installer
Sofia Rossi, Sales Associate
Kwame Boateng, Installer
Hannah Novak, Sales Associate
Arjun Kulkarni, Field Officer
Elena Petrova, Service Engineer
Marco Santos, Delivery Driver
Chloé Bernard, Customer Care Agent
Nikhil Joshi, Field Officer
Zainab Sheikh, Warehouse Planner
Emeka Obi, Service Engineer
Ingrid Halvorsen, Quality Inspector
Mateus Carvalho, Installer
Ananya Ghosh, Field Officer
Lars Nyström, Heat Pump Specialist
Grace Mwangi, Customer Care Agent
Pavel Dvořák, Service Engineer
Camila Herrera, Sales Associate
Daniel O’Connor, Installer
Shreya Menon, Field Officer
Viktor Horváth, Delivery Driver
Aaliyah Johnson, Service Coordinator
Sandeep Gill, Service Engineer
Marie-Louise van den Heuvel, Water Quality Analyst
Tariq Aziz, Field Officer
Yuki Tanaka, Heat Pump Specialist
Samuel Adeyemi, Installer
Isabel Moreno, Sales Associate
Felix Baumgartner-Schönfeld, Spare Parts Planner
Fatima El-Amin, Customer Care Agent
Karthik Subramanian, Service Engineer
Nora Lindholm, Field Officer
Joseph Kamau, Delivery Driver
Divya Reddy, Quality Inspector
Andrei Popescu, Installer
Thandiwe Nkosi, Sales Associate
Ravi Shankar, Field Officer
Olivia Murphy, Service Coordinator
Bruno Almeida, Installer
Keiko Mori, Water Quality Analyst
Ibrahim Toure, Service Engineer
Leila Farahani, Field Officer
Stefan Ivanov, Delivery Driver
Kavya Pillai, Service Engineer
Miguel Torres, Heat Pump Specialist
Astrid Berg, Customer Care Agent
Manoj Patil, Field Officer
Esther Owusu, Sales Associate
Oliver Grant, Installer
Ritu Malhotra, Service Coordinator
Hugo Lefèvre, Service Engineer
Samira Haidari, Warehouse Planner
Deepak Choudhary, Field Officer`
  .trim()
  .split('\n');

const FIRST_ID = 2001;
const MANAGERS = 4;
export const REGIONS = [1, 2, 3];

/** Names such as "Marie-Louise van den Heuvel" become "marie-louise.heuvel". */
const userNameOf = (names: string[]) =>
  `${names[0]}.${names.at(-1)}`
    .normalize('NFD')
    .replace(/[^\w.-]/g, '')
    .toLowerCase();

/** Every third has no picture. One still has an address of Acme's own site, from before there was https. */
function pictureOf(number: number) {
  const site = number === 10 ? acmeSite : OWN_ADDRESS;
  return number % 3 ? `${site}/img/people/${number}.png` : '';
}

/** Samuel has come over from another firm, and so far only his name has been entered. */
const hasOnlyName = (number: number) => number === 34;
const NOTHING_ELSE = { roleName: '', userImage: '', employeeBand: 0, region: 0 };

const idOf = (number: number) => FIRST_ID + number - 1;

/** Amara leads three area managers. Thirty people report to Mateo, and two of them, both coordinators, lead a few more. */
function managerOf(number: number) {
  if (number === 1) return undefined;
  if (number <= MANAGERS) return idOf(1);
  if (number <= 34) return UserIds.mateo;
  if (number <= 38) return idOf(5);
  if (number <= 41) return idOf(29);
  return idOf(2 + (number % (MANAGERS - 1)));
}

/** Mateo's project takes every sixth person, whoever the line manager is. */
const projectLeadOf = (number: number) => (number % 6 === 0 ? UserIds.mateo : undefined);

/**
 * Sixty people who never sign in: the feed, the teams, the chats, the leaderboard and the managers' reports are
 * full of them.
 */
export const makeColleagues = (): User[] =>
  PEOPLE.map((entry, index) => {
    const [name, roleName] = entry.split(', ') as [string, string];
    const names = name.split(' ');
    const number = index + 1;
    return person(idOf(number), userNameOf(names), {
      role: 'colleague',
      firstName: names[0]!,
      lastName: names.slice(1).join(' '),
      roleName,
      userImage: pictureOf(number),
      employeeBand: number <= MANAGERS ? 13 : 12,
      region: REGIONS[index % REGIONS.length]!,
      managerId: managerOf(number),
      projectLeadId: projectLeadOf(number),
      ...(hasOnlyName(number) && NOTHING_ELSE),
    });
  });
