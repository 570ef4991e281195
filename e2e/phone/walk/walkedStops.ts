import { readdirSync } from 'node:fs';
import { basename } from 'node:path';

import type { RouteName } from '@/core/tables/routeNames';

import { readStops, type FiledStop } from '../../stops/readStops';
import { STORM } from '../storm/seeds';

const GALLERY = 'gallery';
export const SLOTS = 'slots';

const galleryStops = (): FiledStop[] =>
  readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.gallery.tsx'))
    .map((file) => basename(file, '.gallery.tsx'))
    .map((page) => ({
      group: GALLERY,
      name: page,
      user: null,
      route: 'Gallery',
      params: { page },
      shows: [page],
    }));

/** The stops of the named files, or of all. The gallery's pages are a group that nobody has to write. */
export function walkedStops(groups: string[]): FiledStop[] {
  const filed = groups.filter((group) => group !== GALLERY && group !== STORM);
  return [
    ...(filed.length || !groups.length ? readStops(filed) : []),
    ...(groups.includes(GALLERY) || !groups.length ? galleryStops() : []),
  ];
}

const IOS_ONLY = ['homeTabs:FreeSkillTabItem'];

/** Widgets and pieces show within other screens. Every other filled slot must be reached. */
export const needsVisit = (slot: string, platforms: readonly string[]) =>
  !/^(widgets|pieces):/.test(slot) && (platforms.includes('ios') || !IOS_ONLY.includes(slot));

/** The nearest that the walk gets by itself to a slot that no stop reaches. */
export function stopForSlot(slot: string): FiledStop {
  const [kind = '', key] = slot.split(':');
  const stop = { group: SLOTS, name: slot };
  if (kind === 'signInForms') return { ...stop, user: null, settings: { ENV: key } };
  return ['routes', 'tabs', 'homeTabs'].includes(kind) ? { ...stop, route: key as RouteName } : stop;
}
