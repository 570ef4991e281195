import { PostStatus, ShareTypes } from '../../sandbox/buzz/BuzzPost';
import { expect, test } from '../fixtures';

test('a post with a file survives a failure, and then stands on top of the feed', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const field = page.getByPlaceholder('What would you like to share today?');

  await page.getByRole('tab', { name: 'Buzz' }).click();
  await press('Create Buzz');
  await field.fill('  ');
  await press('Post');
  await expect(page.getByText('You need to type something!')).toBeVisible();
  await field.fill('Good morning, everybody!');
  await press('Post');
  await expect(page.getByText('Please select a share option')).toBeVisible();

  async function attach(name: string) {
    const chooser = page.waitForEvent('filechooser');
    await press('Attachment');
    await page.getByRole('button', { name: 'Show all' }).click();
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: Buffer.from('abc') });
    await press('Upload');
  }
  sandbox.orders.fail(/updateAttachmentState/);
  await attach('photo.png');
  await expect(page.getByText('File uploaded successfully!')).toBeVisible();
  await expect(page.getByText('photo.png')).toHaveCount(1);

  await press('Select share type');
  await page.getByRole('radio', { name: 'Specific users' }).click();
  await page.getByRole('button', { name: 'Specific users' }).last().click();
  for (const name of ['Amara Diallo', 'Ananya Ghosh']) await page.getByRole('checkbox', { name }).click();
  await press('Add users (2)');
  await expect(page.getByText('2 selected')).toBeVisible();

  await press('Post');
  sandbox.orders.fail('saveBuzzPost');
  await press('Proceed');
  await expect(page.getByText('Error while creating post')).toBeVisible();
  await press('Proceed');
  const saved = sandbox.records.buzzPosts.at(-1)!;
  await expect(page.getByTestId(`post-${saved.buzzPostId}`)).toBeInViewport();
  expect(saved).toMatchObject({
    status: PostStatus.PUBLISHED,
    buzzPostShareType: ShareTypes.SPECIFIC,
    audiences: [2001, 2021],
    attachmentIds: [expect.any(Number)],
  });
});

test('a module is shared in the feed, and opened from there', async ({ app, page, sandbox }) => {
  await app.start();
  await app.signIn();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.getByRole('tab', { name: 'Buzz' }).click();
  await expect(page.getByTestId(/^post-/).first()).toBeVisible();

  await app.open('ModuleDetailsView', { moduleData: { moduleId: 101 }, isFromNotification: true });
  await press('Share');
  await press('Share on Buzz');
  await press('Select share type');
  await page.getByRole('radio', { name: 'Share to all' }).click();
  await press('Post');
  await press('Proceed');
  await press('Show');

  const post = page.getByTestId(`post-${sandbox.records.buzzPosts.at(-1)!.buzzPostId}`);
  await expect(post).toBeInViewport();
  await expect(post).toContainText('Acme');
  await post.getByRole('button', { name: /Fire Safety Basics/ }).click();
  await expect(page.getByRole('tab', { name: 'Activities' })).toBeVisible();
});
