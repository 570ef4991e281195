/*
 * Generates the site reports and the work handed in for them, both from the one list of places.
 * The two makers meet in the activity id, which each derives from a place's position. Nothing is
 * random, so repeated calls give the same reports, authors and scores.
 */
import { ActivityTypes, type Activity } from '../records/activities';
import { UserIds } from '../records/users';
import { richText } from './richText';
import { Statuses, type Submission } from './submissions';

/**
 * The position decides a report's id, module and number of authors, so reordering the places
 * changes the generated work. The fourth place has id 9004, module 112 and four authors.
 */
const PLACES = [
  'Hotel Meridian',
  'Green Valley School',
  'Bund Garden Clinic',
  'Ring Road Kiosks',
  'Riverside Apartments, Tower 3',
  'Old Mill Bakery',
  'City Library',
  'Sunrise Gym',
  'Harbour Fish Market',
  'Lakeside Wedding Hall with Its Two Kitchens and the Guest House Behind the Garden',
  'Platform 1 Tea House',
  'St. Anne’s Nursery',
  'North Depot Canteen',
  'Orchid Dental Practice',
  'Sports Academy',
  'Textile Market, Block C',
  'Airport Staff Lounge',
  'Botanical Garden',
  'Cinema Royal',
  'District Court',
  'Fire Station 7',
  'Film Studio 2',
  'Ice Factory',
  'University Hostel',
  'Zoo Restaurant',
];

const FIRST_ID = 9001;
/** Reports belong to a course, though they don't stand among its activities. */
const MODULE_IDS = [112, 101, 125];

/** The reports from customers' sites, all of which Mateo grades, whoever manages their authors. */
export const makeSiteReports = (): Activity[] =>
  PLACES.map((place, index) => ({
    activityId: FIRST_ID + index,
    moduleId: MODULE_IDS[index % MODULE_IDS.length]!,
    activityType: ActivityTypes.ASSIGNMENT,
    activityOrder: 1,
    name: `Site Report: ${place}`,
    volume: 3,
    estimatedDuration: 900,
    isMandatory: false,
    contentLanguage: 'en',
  }));

export const SITE_REPORT_GRADER = UserIds.mateo;

/**
 * One text for each question. Question ids are the report's id times ten plus the place in this
 * list: 90011 to 90013 for report 9001.
 */
const ANSWERS = [
  'Water comes from the roof tank, 2.1 bar at the tap. The nearest socket is behind the counter.',
  'I closed the main valve, mounted the bracket at eye level and flushed both filters for ten minutes.',
  'The drain hose is two metres long. If the counter moves, it has to be shortened again.',
];

const FIRST_AUTHOR = 2005;
/**
 * Ids run from 2005 to 2060 and then start again: at index 11 the first author is 2060 and the
 * second 2005. With at most twelve authors, nobody appears twice in a report.
 */
const AUTHORS = 56;

/** The first report has twelve authors, the others one to four. Some answers have their score. */
export const makeSiteReportWork = (): Submission[] =>
  PLACES.flatMap((_, report) =>
    Array.from({ length: report === 0 ? 12 : 1 + (report % 4) }, (_, author) => {
      const activityId = FIRST_ID + report;
      // The second of every three authors has the first and last answers scored and the middle one
      // open, so such work is begun but stays at submitted. Reports with a single author have
      // none.
      const isBegun = author % 3 === 1;
      const scores = [8, 7, 9];
      return {
        userId: FIRST_AUTHOR + ((5 * report + author) % AUTHORS),
        activityId,
        status: Statuses.SUBMITTED,
        reattemptCount: author % 5 === 4 ? 1 : 0,
        answers: Object.fromEntries(
          ANSWERS.map((text, index) => [
            activityId * 10 + index + 1,
            {
              responseObject: richText(text),
              attachmentIds: index === 1 && author === 0 ? [11] : [],
              evaluations:
                isBegun && index !== 1
                  ? [{ gradedByUserId: SITE_REPORT_GRADER, grade: scores[index]!, comment: null, scores }]
                  : [],
            },
          ]),
        ),
      };
    }),
  );
