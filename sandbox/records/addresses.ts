import { OWN_ADDRESS } from '../server/ownAddress';

/** Drawn by scripts/art/drawings/covers.mjs. */
export const coverUrl = (kind: 'module' | 'skill' | 'artifact' | 'team', id: number) =>
  `${OWN_ADDRESS}/img/covers/${kind}-${id}.png`;

/** A page in place of one outside the organisation: a partner's course, a meeting, an article. */
export const elsewhere = (title: string) =>
  `${OWN_ADDRESS}/pages/elsewhere/?title=${encodeURIComponent(title)}`;
