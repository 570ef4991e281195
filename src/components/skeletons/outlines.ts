import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { CurrentTheme } from '@/theme/CurrentTheme';

const RADIUS = 5;

/** Skeletons and the real cards both take their shape from here, so that nothing moves when the data comes. */
export const outlines = AppStyleSheet.create({
  card: { ...CommonStyles.shadowView, backgroundColor: CurrentTheme.Theme.WHITE, borderRadius: RADIUS },

  /** Around the cards of a list: its `contentContainerStyle`. */
  list: { paddingHorizontal: 10, paddingBottom: 5 },
  /** The same for a page of cards: the first lies as far below the header as all lie from the sides. */
  page: { paddingHorizontal: 10, paddingTop: 10, paddingBottom: 5 },
  /** Around each card of a row or a column: with `list`, 16 from the edge and 12 apart. */
  place: { margin: 6 },
  gridPlace: { margin: 6 },

  /** A card with a picture across its top and a strip along its foot. */
  tall: { height: 249 },
  /** One of the learner's own skills, which has a button too. */
  mySkill: { height: 310 },
  sideways: { width: 200 },
  picture: { height: 140, borderRadius: 0, borderTopStartRadius: RADIUS, borderTopEndRadius: RADIUS },
  strip: { height: 5, borderBottomStartRadius: RADIUS, borderBottomEndRadius: RADIUS },

  /** A team, with its picture across the top. */
  team: { minHeight: 220 },
  teamPicture: { height: 110, borderRadius: 0, borderTopStartRadius: RADIUS, borderTopEndRadius: RADIUS },

  /** What waits for an evaluator, on home. */
  evaluation: { width: 198, minHeight: 242 },
  evaluationPicture: { height: 130 },

  /** A certificate, with its name in a band as high as a team's picture. */
  certificate: { minHeight: 216 },

  /** A journey on home. */
  journey: { width: 200, minHeight: 110 },

  /** Under the picture of a skill's tile, and the two parts of a programme's. */
  skillDetails: { minHeight: 104 },
  programPicture: { aspectRatio: 1.5 },
  programDetails: { minHeight: 80 },

  /** A partner's and a collection's card, with `widePicture` across the top. They grow with a large font. */
  partner: { width: 186.5, minHeight: 225 },
  collection: { width: 186.5, minHeight: 290 },
  widePicture: {
    width: 186.5,
    height: 186.5 / 2,
    borderRadius: 0,
    borderTopStartRadius: RADIUS,
    borderTopEndRadius: RADIUS,
  },
  logoTile: { width: 150, height: 75, borderRadius: RADIUS },
  /** A figure of the learning progress. */
  tile: { width: 160, minHeight: 100, justifyContent: 'center', paddingVertical: 10, paddingHorizontal: 12 },

  /** A module or an artifact on offer, in a widget's row. */
  explore: { width: 186.5, height: 280, marginHorizontal: 6, marginVertical: 6 },
  /** A chip above such a row, and the line that it stands in. */
  chip: { height: 30, borderRadius: 15 },
  chipLine: { height: TOUCH_TARGET },

  /** A card with a small picture at its start. */
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  thumbnail: { width: 70, height: 70, borderRadius: RADIUS },
});

/** What an explore card is higher by where modules have versions. */
export const exploreVersionHeight = () => (ApplicationConfiguration.isVersionEnabled ? 40 : 0);

/** Where modules have versions, their cards have room for a tag that names it. */
export const moduleCardHeight = () =>
  ApplicationConfiguration.isVersionEnabled ? 265 : outlines.tall.height;
