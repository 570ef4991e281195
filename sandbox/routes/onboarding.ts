/*
 * Takes a newcomer through choosing a role and skills, and stores a profile picture. Roles and
 * their skills are fixed in this module, while the full skill list, the user and the pictures come
 * from the request's records. The status route checks what was chosen in a step and marks the user
 * as onboarded at the end or on a skip, but doesn't store the choice. Pictures are saved by one
 * route group and served by another, which agree on numbering by position.
 */
import { skills } from '../records/skills';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { OWN_ADDRESS } from '../server/ownAddress';
import { parsed } from '../server/parsed';
import { routeGroup } from '../server/routeGroup';
import { sendBytes } from '../server/sendBytes';

const { service, data, selling, products, repair, leading, routes, diagnostics, spreadsheets, presenting } =
  skills;

// The app draws the first nine by their place: a megaphone, a handshake, a screen with code …
const roles = [
  { roleName: 'Marketing', skills: [products, presenting, data] },
  { roleName: 'Sales', skills: [selling, products, service, presenting] },
  { roleName: 'Software Development', skills: [data, diagnostics] },
  { roleName: 'Project Management', skills: [leading, spreadsheets, presenting] },
  { roleName: 'Energy Consulting', skills: [products, selling, service] },
  { roleName: 'Area Management', skills: [leading, spreadsheets, presenting, routes] },
  { roleName: 'People and Culture', skills: [leading, presenting] },
  { roleName: 'Product Design', skills: [products, presenting] },
  { roleName: 'Service Engineering', skills: [repair, diagnostics, routes, service, products] },
  { roleName: 'Sales Support', skills: [service, spreadsheets] },
  { roleName: 'Installation', skills: [repair, routes] },
  { roleName: 'Spare Parts Planning', skills: [spreadsheets, routes] },
  { roleName: 'Customer Care', skills: [service, products] },
  { roleName: 'Water Quality Analysis', skills: [data, products] },
  { roleName: 'Warehouse and Delivery', skills: [routes] },
].map((role, index) => ({ ...role, roleId: 11 + index }));

/**
 * Suggestions are cut from the front of `roles`, so the order there decides who is suggested. Ids
 * follow the position as well: the first nine are 11 to 19, and inserting a role would shift those
 * after it.
 */
const SUGGESTED = 9;

const roleAnswers = (found: typeof roles) => found.map(({ roleId, roleName }) => ({ roleId, roleName }));
const skillAnswers = (found: { skillId: number; name: string }[]) =>
  found.map(({ skillId, name }) => ({ skillId, skill: name }));

/** A newcomer's first steps. */
export const onboarding = routeGroup();

const ONBOARDING = '/svc/lxp-skill-service/v1/onboarding';

onboarding.get(`${ONBOARDING}/suggested-roles`, (c) => c.json(roleAnswers(roles.slice(0, SUGGESTED))));

onboarding.get(`${ONBOARDING}/roles`, (c) => {
  // The pattern matches any text, even an empty one, and an empty text is part of every name, so
  // it finds all roles.
  const text = checkedQuery(c, { role: /^/ }).role.toLowerCase();
  return c.json(roleAnswers(roles.filter(({ roleName }) => roleName.toLowerCase().includes(text))));
});

onboarding.get(`${ONBOARDING}/skills`, (c) => c.json(skillAnswers(c.var.records.skills)));

/** Role 0 stands for none. */
onboarding.get(`${ONBOARDING}/suggested-skills`, (c) => {
  const roleId = Number(checkedQuery(c, { roleId: WHOLE }).roleId);
  if (!roleId) return c.json([]);
  return c.json(
    skillAnswers((roles.find((role) => role.roleId === roleId) ?? refuse(404, 'No such role.')).skills),
  );
});

/** What a step says of the choice that was made in it, as JSON text. */
const choiceChecks: Record<number, (choice: Record<string, unknown>) => boolean> = {
  // Strict comparison: the id must be a number, so "11" as text doesn't fit.
  1: ({ selectedRole }) => roles.some(({ roleId }) => roleId === selectedRole),
  // An empty list passes, since `every` holds for no elements.
  2: ({ selectedSkills }) => Array.isArray(selectedSkills) && selectedSkills.every(is.number),
};

onboarding.post(`${ONBOARDING}/status`, async (c) => {
  const { stepId, skip, userAction } = await checkedBody(c, {
    stepId: is.oneOf(1, 2, 3),
    skip: is.flag,
    userAction: is.text,
  });
  // Step 3 has no check of its own, so like a skipped step it must come with an empty userAction.
  const isChoiceDue = !skip && stepId in choiceChecks;
  const choice = isChoiceDue ? parsed(userAction as string) : undefined;
  // The choice must repeat its step's number: for step 1, a roleSelection of 1 with a selectedRole
  // of 11 fits, while a roleSelection of 2 is refused.
  const isSound = isChoiceDue
    ? is.object(choice) &&
      (choice as { roleSelection?: unknown }).roleSelection === stepId &&
      choiceChecks[stepId]!(choice as Record<string, unknown>)
    : userAction === '';
  if (!isSound) refuse(400, 'The userAction does not fit the step.');

  // Whoever skips a step isn't asked again, even when the other steps follow.
  if (skip || stepId === 3) c.var.user.isUserOnboarded = true;
  return c.json(true);
});

const PNG = 'data:image/png;base64,';

onboarding.post('/api/user/profile-image', async (c) => {
  const { records, user } = c.var;
  const { userImage } = await checkedBody(c, { userImage: is.filled });
  // Cutting before the prefix is checked does no harm: decoding base64 skips foreign characters
  // instead of throwing, and the next line refuses a wrong prefix.
  const bytes = Buffer.from(userImage.slice(PNG.length), 'base64');
  // A PNG has these three letters in its second to fourth bytes, so a mere label on other data
  // isn't enough.
  if (!userImage.startsWith(PNG) || bytes.toString('latin1', 1, 4) !== 'PNG')
    refuse(400, 'The userImage must be a PNG, as a data URL.');
  // `push` returns the new length, so the first picture is 1.png although it lies at index 0.
  const file = `${records.portraits.push(bytes)}.png`;
  user.userImage = `${OWN_ADDRESS}/img/portraits/${file}`;
  return c.json(true);
});

/** The pictures that people have given themselves. */
export const portraits = routeGroup();

portraits.get('/img/portraits/:file', (c) => {
  const { file } = c.req.param();
  // `parseInt` stops at the dot, and 1 is taken off to get the index: 1.png gives 0. A name
  // without a leading number gives NaN, finds nothing and ends in 404.
  return sendBytes(c, c.var.records.portraits[parseInt(file) - 1] ?? refuse(404, 'No such picture.'), file);
});
