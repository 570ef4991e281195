import { guidGenerator } from '@/core/base/guidGenerator';
import { makeQueue } from '@/core/base/makeQueue';
import { LocalStorage } from '@/core/storage/LocalStorage';

import type { Owner } from './keptWork';

type Held<Write> = Write & Owner & { id: string; table: string };

const { keyHeldWrites } = LocalStorage.keys;
const PREFIX = 'held-';

const inTurn = makeQueue();

/** For those to whom the offline database is closed: what they did waits here, encrypted like all of `LocalStorage`. */
export const heldWrites = {
  async list<Write>(table: string, { dbPointer, userName }: Owner) {
    const all = await inTurn(readAll<Write>);
    return all.filter(
      (each) => each.table === table && each.dbPointer === dbPointer && each.userName === userName,
    );
  },
  /** Gives its id; nothing when it could not be written. The one with the id `replaces` goes for it. */
  async add<Write extends Owner>(table: string, write: Write, replaces = '') {
    const id = PREFIX + guidGenerator();
    const isAdded = await change((all) => [
      ...all.filter((each) => each.id !== replaces),
      { ...write, table, id },
    ]);
    return isAdded ? id : undefined;
  },
  remove: (id: string) => change((all) => all.filter((each) => each.id !== id)),
  isHeld: (id: string) => id.startsWith(PREFIX),
};

const readAll = async <Write>() => (await LocalStorage.getItem<Held<Write>[]>(keyHeldWrites)) ?? [];

/** One after the other, or two would write over each other. Resolves with whether it was written. */
function change(edit: (all: Held<object>[]) => Held<object>[]): Promise<boolean> {
  return inTurn(async () => {
    const left = edit(await readAll());
    if (left.length) await LocalStorage.setItemPromise(keyHeldWrites, left);
    else await LocalStorage.multiRemove([keyHeldWrites]);
  }).then(
    () => true,
    () => false,
  );
}
