import { drawAvatars } from './drawAvatars';
import { chosenSkills, findSkills, NO_CHANGES, withoutSkill, withSkill } from './skillChoice';

const skill = (skillId: number, name: string) => ({ skillId, skill: name });
const selling = skill(1, 'Selling');
const planning = skill(2, 'Route Planning');
const repair = skill(3, 'Repair');
const all = [selling, planning, repair, skill(4, 'Repair'), skill(5, 'repair of pumps')];

test('what the learner changes holds, also when the suggestions come later', () => {
  const added = withSkill(NO_CHANGES, repair);
  expect(chosenSkills([], added)).toEqual([repair]);
  expect(chosenSkills([selling, repair], added)).toEqual([selling, repair]);

  const removed = withoutSkill(added, selling);
  expect(chosenSkills([selling, planning], removed)).toEqual([planning, repair]);
  expect(chosenSkills([selling, planning], withSkill(removed, selling))).toEqual([planning, repair, selling]);
});

test.each([
  ['capitals count', 'Repair', [], [3, 4]],
  ['a chosen skill hides its namesake', 'Repair', [repair], []],
  ['a removed suggestion is found, though the list lacks it', 'Pres', [], [9]],
])('%s', (_, text, chosen, expected) => {
  const suggested = [skill(9, 'Presenting')];
  expect(findSkills(text, { all, suggested, chosen }).map(({ skillId }) => skillId)).toEqual(expected);
});

test('no avatar is offered twice', () => {
  const draws = [0, 0, 0.999, ...Array.from({ length: 20 }, (_, index) => index / 20)];
  const offer = drawAvatars(() => draws.shift()!);
  expect(offer.slice(0, 2)).toEqual([1, 69]);
  expect(new Set(offer).size).toBe(15);
});
