import { buildSettings, editionSetting } from '@/core/state/buildSettings';
import { session } from '@/core/state/session';
import { CLIENT_EDITIONS, type ClientEdition } from '@/core/tables/clientEditions';
import { EDITION_SWITCHES } from '@/core/tables/editionSwitches';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** Whether this is the signed-in user's organisation or, before sign-in, the one chosen by its address. */
export function checkDBPointer(name: string): boolean {
  const dbPointer = session.user ? session.user.dbPointer : session.organizationDbPointer;
  return !!dbPointer && dbPointer.toLowerCase() === name.toLowerCase();
}

const isBuiltAs = (...envs: string[]) => envs.some((env) => env === buildSettings.ENV);

const isRunningAs = ({ dbPointers = [], env, runningEnv }: ClientEdition) =>
  dbPointers.some(checkDBPointer) || (!!env && isBuiltAs(env)) || runningEnv === editionSetting('ENV');

/** One predicate for each row of a table, under the row's name. */
function predicatesOf<Table extends object>(table: Table, holds: (row: Table[keyof Table]) => boolean) {
  const predicates = Object.entries(table).map(([name, row]) => [name, () => holds(row)]);
  return Object.fromEntries(predicates) as Record<keyof Table, () => boolean>;
}

const predicates = {
  ...predicatesOf(CLIENT_EDITIONS, isRunningAs),

  /** The maker's own app, released or for tests. */
  isTovrin() {
    const [appId, makersIds] = PlatformUtils.isiOS()
      ? [buildSettings.IOS_APP_ID, buildSettings.MAKER_IOS_APP_IDS]
      : [buildSettings.APP_ID, buildSettings.MAKER_APP_IDS];
    return !!appId && !!makersIds?.split(',').includes(appId);
  },
  isStaging: () => isBuiltAs('staging', 'dev', 'tovrindev'),
  isTovrinDev: () => isBuiltAs('tovrindev'),
  canUseTovrinFont: () => isBuiltAs('dev', 'prod', 'tovrindev', 'staging'),
};

/** Which client edition is running. The answers change when an organisation is chosen or a user signs in. */
export const editions = {
  ...predicates,
  ...predicatesOf(EDITION_SWITCHES, (names) => names.some((name) => predicates[name]())),
};

export const skillListingItemImageRatio = () => ({
  aspectRatio: session.user && editions.isLujuhox() ? 1.8 : 1.3,
});
