/*
 * Builds the dashboard from the organisation's stored widgets and adds those that other settings
 * switch on. The order is worked out in a list of keys and the contents in a separate record; both
 * are joined at the end, when titles get their terms. Nothing is kept between calls, so a change
 * of terms or language shows at the next read. Without a stored dashboard a standard one is
 * returned with no additions.
 */
import { isObject } from '@/core/base/json';
import { DashboardWidgetKeys as Keys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';

import { settings } from './accessors';
import { readersOf } from './readersOf';
import type { DashboardConfig, ProgramEntry, WidgetEntry } from './settingTypes';
import { sources } from './sources';

type Member = DashboardConfig[string];

/** The term that a widget's title may ask for, as "${terms.modules}". */
const TITLE_TERMS = new Map<string, 'skillsFull' | 'programs' | 'modules' | 'liveModule'>([
  [Keys.SKILLS, 'skillsFull'],
  [Keys.PROGRAM, 'programs'],
  [Keys.TODO, 'modules'],
  [Keys.RECOMMENDED_MODULES, 'modules'],
  [Keys.CONTINUE_LEARNING, 'modules'],
  [Keys.TRENDING_MODULES, 'modules'],
  [Keys.LIVE_NOW, 'liveModule'],
]);

const isJourneyEnabled = readersOf(sources.webEntitlements).flag('enableJourney');
const storedConfig = () => sources.appEntitlements()?.dashboardConfig;

/**
 * Members such as `title` and `showTitle` are plain values; only objects are widgets and can be
 * spread or asked for options.
 */
const asEntry = (member: Member) => (isObject(member) ? member : undefined);
const untitled = (enabled = true): WidgetEntry => ({ enabled, title: '' });

/** The organisation's widgets and those that its other settings call for, in order, titled in its own terms. */
export function dashboardConfig(): DashboardConfig {
  const stored = storedConfig();
  if (!isObject(stored)) return fallbackConfig();

  // A shallow copy, because the members are replaced below and the stored object is shared with
  // other readers.
  const members: Record<string, Member> = { ...stored };
  const keys = Object.keys(stored);

  if (isJourneyEnabled() && !keys.includes(Keys.JOURNEY)) {
    members[Keys.JOURNEY] = untitled();
    keys.splice(keys.indexOf(Keys.LEARNING_PROGRESS) + 1, 0, Keys.JOURNEY);
  }
  if (settings.isArtifactModuleConfigEnable) {
    // Stored members come last in the spread and win, so a widget stored as disabled stays
    // disabled.
    members[Keys.CONTINUE_LEARNING] = { ...untitled(), ...asEntry(stored[Keys.CONTINUE_LEARNING]) };
    keys.push(Keys.CONTINUE_LEARNING);
  }
  if (settings.landingPageBanners.length > 0) {
    members[Keys.BANNER] = { ...untitled(), order: 0, ...asEntry(stored[Keys.BANNER]) };
    keys.unshift(Keys.BANNER);
  }
  // Unlike the others, the spacer takes nothing from the stored entry, so it cannot be switched
  // off.
  members[Keys.LAST_EMPTY_WIDGET] = untitled();
  keys.push(Keys.LAST_EMPTY_WIDGET);

  // A key that is listed twice by now keeps the first of its places.
  return Object.fromEntries(keys.map((key) => [key, withTerm(key, members[key])]));
}

function withTerm(key: string, member: Member): Member {
  if (!isObject(member)) return member;
  const isWithheld = key === Keys.TRENDING_MODULES && !settings.isTrendingModulesAvailable();
  const term = TITLE_TERMS.get(key);
  if (!term || isWithheld || !member.enabled || typeof member.title !== 'string') return { ...member };
  // The replacement is a function so that `$&` or `$1` in an organisation's term is not read as a
  // pattern. Only the first placeholder is filled.
  const title = member.title.replace(`\${terms.${term}}`, () => texts().terms[term]);
  return { ...member, title };
}

const fallbackConfig = (): DashboardConfig => ({
  title: texts().drawer.yourLearningDashboard,
  showTitle: true,
  [Keys.LEARNING_PROGRESS]: untitled(),
  [Keys.LIVE_NOW]: untitled(),
  [Keys.TODO]: untitled(),
  [Keys.SKILLS]: untitled(),
  [Keys.RECOMMENDED_MODULES]: untitled(false),
  [Keys.TRENDING_MODULES]: untitled(false),
  [Keys.COMPLETED_MODULES]: untitled(),
  [Keys.MY_TEAMS]: untitled(),
});

export const getRecommendedDefaultCategory = () =>
  (asEntry(storedConfig()?.[Keys.RECOMMENDED_MODULES])?.defaultCategory as number | undefined) || null;

export const getProgramDetail = (): Readonly<ProgramEntry> | null =>
  asEntry(storedConfig()?.[Keys.PROGRAM]) ?? null;
