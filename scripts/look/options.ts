import { createHash } from 'node:crypto';
import { parseArgs } from 'node:util';

import { RouteNames } from '@/core/tables/routeNames';

import type { Settings } from '../../e2e/driver/AppDriver';
import { PHONE } from '../../e2e/driver/browserOptions';

const USAGE = `npm run look -- <RouteName | LoginView | gallery | gallery:Page>
  --params JSON     the route's parameters
  --user NAME       who signs in: asha (default), mateo, tara
  --theme NAME      a client's colour set
  --set KEY=value   a build setting; may be repeated
  --rtl             in Arabic, right to left
  --width N  --height N
  --full            all that scrolls, in several pictures if it is long
  --press TEXT      presses what has this text, label or test id; may be repeated
  --wait MS         waits longer before the picture
  --out FILE`;

export type LookOptions = ReturnType<typeof readOptions>;

export function readOptions(args: string[]) {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      params: { type: 'string' },
      user: { type: 'string' },
      theme: { type: 'string' },
      set: { type: 'string', multiple: true },
      rtl: { type: 'boolean' },
      width: { type: 'string' },
      height: { type: 'string' },
      full: { type: 'boolean' },
      press: { type: 'string', multiple: true },
      wait: { type: 'string' },
      out: { type: 'string' },
    },
  });
  const [screen] = positionals;
  if (!screen || positionals.length > 1) throw new Error(USAGE);
  if (!/^gallery(:|$)/.test(screen) && !Object.values<string>(RouteNames).includes(screen))
    throw new Error(`There is no route "${screen}": src/core/tables/routeNames.ts has them all.`);

  const settings: Settings = Object.fromEntries((values.set ?? []).map((pair) => pair.split(/=(.*)/s)));
  if (values.theme) settings.THEME_NAME = values.theme;

  return {
    screen,
    params: JSON.parse(values.params ?? '{}') as Record<string, unknown>,
    user: values.user,
    settings,
    rtl: values.rtl ?? false,
    viewport: { width: Number(values.width ?? PHONE.width), height: Number(values.height ?? PHONE.height) },
    full: values.full ?? false,
    presses: values.press ?? [],
    wait: Number(values.wait ?? 0),
    file: values.out ?? `looks/${fileName(args)}.png`,
  };
}

/** Different options give different names, so that people who look at the same time keep their pictures. */
function fileName(args: string[]) {
  const asked = args.join(' ');
  const readable = asked.replace(/[^\p{L}\p{N}]+/gu, '-').replace(/^-|-$/g, '');
  if (readable.length <= 80) return readable;
  return `${readable.slice(0, 72)}-${createHash('sha1').update(asked).digest('hex').slice(0, 7)}`;
}
