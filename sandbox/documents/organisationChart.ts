/*
 * Draws users as a tree of boxes, one to a row. The tree is first flattened into a list of users
 * with their levels, because the list's length sets the canvas height and a user's place in it
 * sets the box's top.
 */
import type { User } from '../records/users';
import { write, type Type } from './lettering';
import { makeCanvas } from './makeCanvas';

const [NAVY, PALE, RULE, INK, GREY] = ['17405c', 'f1f5f7', 'b9c4cb', '2c363b', '62717a'];
const [BOX_WIDTH, BOX_HEIGHT, STEP, INDENT, MARGIN] = [620, 88, 108, 96, 72];

const name: Type = { size: 28, colour: INK, weight: '700Bold' };
const role: Type = { size: 22, colour: GREY };

/** Who leads whom, from the top down, each level a step further in. */
export function drawOrganisationChart(users: User[]) {
  // Goes depth first, so a manager is followed by everybody below before the next colleague comes.
  // Someone without a manager is listed only if somebody reports to them.
  const reportsOf = (managerId: number | undefined, level: number): [User, number][] =>
    users
      .filter(
        (user) =>
          user.managerId === managerId && (managerId || users.some((each) => each.managerId === user.userId)),
      )
      .flatMap((user) => [[user, level], ...reportsOf(user.userId, level + 1)]);
  const rows = reportsOf(undefined, 0);

  const canvas = makeCanvas(1000, 2 * MARGIN + 100 + rows.length * STEP);
  write(canvas, 'Acme, as it is today', [MARGIN, MARGIN], { size: 48, colour: NAVY, weight: '700Bold' });
  const topOf = (row: number) => MARGIN + 100 + row * STEP;
  rows.forEach(([user, level], row) => {
    const left = MARGIN + level * INDENT;
    if (level) {
      const managerRow = rows.findIndex(([{ userId }]) => userId === user.managerId);
      const [x, middle] = [left - INDENT / 2, topOf(row) + BOX_HEIGHT / 2];
      // From the bottom of the manager's box to the middle of this one: for rows 0 and 2, from 260
      // to 432.
      const start = topOf(managerRow) + BOX_HEIGHT;
      canvas.rectangle(x, start, 3, middle - start, RULE);
      canvas.rectangle(x, middle, INDENT / 2, 3, RULE);
    }
    canvas.rectangle(left, topOf(row), BOX_WIDTH, BOX_HEIGHT, PALE);
    canvas.rectangle(left, topOf(row), 8, BOX_HEIGHT, NAVY);
    write(canvas, `${user.firstName} ${user.lastName}`, [left + 28, topOf(row) + 10], name);
    write(canvas, user.roleName, [left + 28, topOf(row) + 48], role);
  });
  return canvas;
}
