/** A copy in which every order is as likely as any other. */
export const shuffled = <Item>(items: readonly Item[]) =>
  items
    .map((item) => ({ item, lot: Math.random() }))
    .sort((one, other) => one.lot - other.lot)
    .map(({ item }) => item);
