import { createHash } from 'node:crypto';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';

import { RouteNames, type RouteName } from '@/core/tables/routeNames';

import type { Settings } from '../../e2e/driver/AppDriver';
import { PHONE } from '../../e2e/driver/browserOptions';
import { readStops, type FiledStop } from '../../e2e/stops/readStops';
import type { Stop } from '../../e2e/stops/Stop';

const USAGE = `npm run look -- <stops:home,signIn | RouteName | gallery | gallery:Buttons,Labels> …
  --stop TEXT       only the stops with this in their name; may be repeated
  --theme A,B       in these clients' colour sets
  --set KEY=value   a build setting; may be repeated
  --rtl             in Arabic, right to left
  --language CODE   fr or in-hi. An edition without the language is taken in English, and the caption says so
  --fail            the stop's requests answer 500
  --large-font      with a phone's largest font
  --width N  --height N
  --full            all that scrolls, in several pictures if it is long
  --press TEXT      then presses what has this text, label or test id; may be repeated
  --wait MS         waits longer before the picture
  --user NAME       who signs in: asha (default), mateo, tara
  --params JSON     the parameters of a RouteName
  --built           uses the last "npm run build" instead of building
  --out FILE`;

export type LookOptions = ReturnType<typeof readOptions>;
export type CaptionedStop = LookOptions['stops'][number];

export function readOptions(args: string[]) {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      stop: { type: 'string', multiple: true },
      theme: { type: 'string' },
      set: { type: 'string', multiple: true },
      rtl: { type: 'boolean' },
      language: { type: 'string' },
      fail: { type: 'boolean' },
      'large-font': { type: 'boolean' },
      width: { type: 'string' },
      height: { type: 'string' },
      full: { type: 'boolean' },
      press: { type: 'string', multiple: true },
      wait: { type: 'string' },
      user: { type: 'string' },
      params: { type: 'string' },
      built: { type: 'boolean' },
      out: { type: 'string' },
    },
  });
  if (!positionals.length) throw new Error(USAGE);

  const params = JSON.parse(values.params ?? '{}') as Record<string, unknown>;
  const named = positionals.flatMap((what) => stopsOf(what, params)).filter(({ platform }) => !platform);
  const chosen = values.stop ? choose(named, values.stop) : named;
  const settings: Settings = Object.fromEntries((values.set ?? []).map((pair) => pair.split(/=(.*)/s)));

  const stops = (values.theme?.split(',') ?? [undefined]).flatMap((theme) =>
    chosen.map((stop) => {
      const caption = [theme, stop.group, stop.name].filter(Boolean).join(' · ');
      return {
        ...stop,
        caption,
        fileName: fileName(caption),
        user: values.user ?? stop.user,
        settings: { ...stop.settings, ...settings, ...(theme && { THEME_NAME: theme }) },
        steps: [...(stop.steps ?? []), ...(values.press ?? []).map((press) => ({ press }))],
      };
    }),
  );

  return {
    stops,
    language: values.rtl ? 'ar' : values.language,
    fail: values.fail ?? false,
    largeFont: values['large-font'] ?? false,
    viewport: { width: Number(values.width ?? PHONE.width), height: Number(values.height ?? PHONE.height) },
    full: values.full ?? false,
    wait: Number(values.wait ?? 0),
    useLastBuild: values.built ?? false,
    // Under the build's name and the options, so that people who look at the same time keep their pictures.
    file: values.out ?? `looks/${basename(process.env.DIST ?? '')}/${fileName(args.join(' '))}.png`,
    ownsFolder: !values.out,
  };
}

function stopsOf(what: string, params: Stop['params']): FiledStop[] {
  const [kind, list] = what.split(':');
  const names = list?.split(',');
  if (kind === 'stops') return names?.flatMap((name) => readStops([name])) ?? readStops();
  if (kind === 'gallery')
    return (names ?? [undefined]).map((page) => ({
      group: kind,
      name: page ?? '',
      user: null,
      route: 'Gallery',
      params: { page },
    }));

  if (!Object.values<string>(RouteNames).includes(what))
    throw new Error(`There is no route "${what}": src/core/tables/routeNames.ts has them all.`);
  const user = what === RouteNames.LOGIN_VIEW ? null : undefined;
  return [{ group: '', name: what, user, route: what as RouteName, params }];
}

function choose(stops: FiledStop[], texts: string[]) {
  const chosen = stops.filter(({ name }) =>
    texts.some((text) => name.toLowerCase().includes(text.toLowerCase())),
  );
  if (!chosen.length)
    throw new Error(`No such stop. Choose from: ${stops.map(({ name }) => name).join(' | ')}`);
  return chosen;
}

function fileName(text: string) {
  const readable = text.replace(/[^\p{L}\p{N}]+/gu, '-').replace(/^-|-$/g, '');
  if (readable.length <= 80) return readable;
  return `${readable.slice(0, 72)}-${createHash('sha1').update(text).digest('hex').slice(0, 7)}`;
}
