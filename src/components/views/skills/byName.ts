import { holdsText } from '@/core/base/holdsText';

type Named = { name?: string | null };

const lowerName = ({ name }: Named) => (name ?? '').toLowerCase();

/** For `sort`: by name in lower case. Equal names keep their order. */
export const byName = (a: Named, b: Named) =>
  Number(lowerName(a) > lowerName(b)) - Number(lowerName(a) < lowerName(b));

export const withNameLike = <Item extends Named>(items: readonly Item[], text: string) =>
  items.filter(({ name }) => holdsText(name, text));
