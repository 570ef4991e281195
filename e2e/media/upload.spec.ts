import { randomBytes } from 'node:crypto';

import { expect, test } from '../fixtures';

test('a picked file reaches the server in chunks, byte for byte', async ({ app, page, sandbox }) => {
  const buffer = randomBytes(1_048_577);
  await app.start();
  await app.signIn();
  await app.open('Gallery', { page: 'Uploads' });

  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'PDF or DOCX only' }).click();
  await (await chooser).setFiles({ name: 'Site report.pdf', mimeType: 'application/pdf', buffer });
  await expect(page.getByText('Are you sure you want to upload?')).toBeVisible();

  const completion = page.waitForResponse(
    (answer) => answer.url().includes('completeUpload') && answer.request().method() === 'POST',
  );
  await page.getByRole('button', { name: 'Upload', exact: true }).click();
  await expect(page.getByText('Uploaded Site_report.pdf')).toBeVisible();

  const chunks = sandbox.log.to('api/fileUpload/Upload').filter(({ method }) => method === 'POST');
  expect(chunks.map(({ query }) => query.resumableChunkSize)).toEqual(['1048576', '1']);
  const { url } = await (await completion).json();
  const stored = await (await sandbox.app.request(url)).arrayBuffer();
  expect(buffer.equals(Buffer.from(stored))).toBe(true);
});
