import { guidGenerator } from '@/core/base/guidGenerator';
import { LocalStorage } from '@/core/storage/LocalStorage';

import type { Owner } from './queuedWrites';

type Held<Write> = Write & Owner & { id: string; table: string };

const { keyHeldWrites } = LocalStorage.keys;
const PREFIX = 'held-';

let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * The writes that ended sessions have left unsent, for those to whom the offline database is closed. What is here waits
 * for its owner's next sign-in, encrypted like all of `LocalStorage`.
 */
export const heldWrites = {
  async list<Write>(table: string, { dbPointer, userName }: Owner) {
    await lastTurn;
    const all = await readAll<Write>();
    return all.filter(
      (each) => each.table === table && each.dbPointer === dbPointer && each.userName === userName,
    );
  },
  add: <Write extends Owner>(table: string, write: Write) =>
    change((all) => [...all, { ...write, table, id: PREFIX + guidGenerator() }]),
  remove: (id: string) => change((all) => all.filter((each) => each.id !== id)),
  isHeld: (id: string) => id.startsWith(PREFIX),
};

const readAll = async <Write>() => (await LocalStorage.getItem<Held<Write>[]>(keyHeldWrites)) ?? [];

/** One after the other, or two would write over each other. Resolves with whether it was written. */
function change(edit: (all: Held<object>[]) => Held<object>[]): Promise<boolean> {
  const turn = lastTurn.then(async () => {
    const left = edit(await readAll());
    if (left.length) await LocalStorage.setItemPromise(keyHeldWrites, left);
    else await LocalStorage.multiRemove([keyHeldWrites]);
  });
  lastTurn = turn.catch(() => {});
  return turn.then(
    () => true,
    () => false,
  );
}
