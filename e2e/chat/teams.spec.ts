import { readFileSync } from 'node:fs';

import { expect, test } from '../fixtures';

const POSTER = readFileSync('sandbox/assets/img/cards/calm.png');

test('a team is made, and its owner lets somebody in', async ({ app, page, sandbox }) => {
  await app.start();
  await app.signIn();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.getByRole('tab', { name: 'Teams', exact: true }).click();

  await press('Create Team');
  await page.getByPlaceholder('Enter title here').fill('Night Shift');
  await page.getByPlaceholder('Add description here').fill('After ten.');
  await press('Create');
  await expect(page.getByText('Team Poster required')).toBeVisible();
  const chooser = page.waitForEvent('filechooser');
  const poster = page.getByRole('button', { name: 'Select an image for the Team' });
  await poster.click();
  await page.getByRole('button', { name: 'Gallery' }).click();
  await (await chooser).setFiles({ name: 'night.png', mimeType: 'image/png', buffer: POSTER });
  // The plus sign on it goes once the picture has been taken in.
  await expect(poster).toHaveText('');
  await press('Create');
  await expect(page.getByRole('tab', { name: 'My Teams (7)' })).toBeVisible();

  const { teamId } = sandbox.records.teams.find(({ teamName }) => teamName === 'Night Shift')!;
  sandbox.records.teamMembers.push({ teamId, userId: 1002, memberStatus: 5, memberRole: 1 });
  await page.getByRole('button', { name: /^Night Shift/ }).click();
  await expect(page.getByText('1 Member', { exact: true }).last()).toBeVisible();
  await page.getByRole('tab', { name: 'Requests received (1)' }).click();
  sandbox.orders.fail('updateTeamMemberStatus');
  await press('Accept Mateo Lindqvist');
  await expect(page.getByText('Something is broken', { exact: false })).toBeVisible();
  await press('Accept Mateo Lindqvist');
  await expect(page.getByText('No requests received')).toBeVisible();
  await page.getByRole('tab', { name: 'Info' }).click();
  await expect(page.getByText('2 Members', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('Mateo Lindqvist')).toBeVisible();
});

test('the support desk learns who writes', async ({ app, page, context, sandbox }) => {
  sandbox.orders.offerSupportChats();
  await app.start();
  await app.signIn();
  await page.getByRole('button', { name: 'Menu' }).click();
  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Chat Support' }).click();
  const desk = await opened;
  await expect(desk.getByText('asha-acme')).toBeVisible();
  await expect(desk.getByRole('listitem')).toHaveText(['common', 'gikbot']);
});
