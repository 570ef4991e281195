type Named = { name?: string | null };

const lowerName = ({ name }: Named) => (name ?? '').toLowerCase();

/** For `sort`: by name in lower case. Equal names keep their order. */
export const byName = (a: Named, b: Named) =>
  Number(lowerName(a) > lowerName(b)) - Number(lowerName(a) < lowerName(b));

/** Those whose name holds the text, in whatever case. */
export const withNameLike = <Item extends Named>(items: readonly Item[], text: string) =>
  items.filter((item) => lowerName(item).includes(text.toLowerCase()));
