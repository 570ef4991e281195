import { withOnly } from '../home/dashboardSteps';
import { expect, test } from '../fixtures';

test('a manager gives the feedback that is due, then trains someone from the first code to the result', async ({
  app,
  page,
  sandbox,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const embedded = page.frameLocator('iframe');
  const typeCode = (code: string) => page.getByTestId('code').fill(code);
  withOnly('peopleEvaluations')(sandbox);
  await app.start();
  await app.signIn('mateo');

  await button(/Manager Feedback/).click();
  await embedded.getByRole('button', { name: 'Submit' }).click();
  await embedded.getByText('Thank you!').waitFor();
  await embedded.getByRole('button', { name: 'Close' }).click();
  await expect(button(/to conduct/)).toBeVisible();
  await expect(button(/Manager Feedback/)).toHaveCount(0);

  await button(/to conduct/).click();
  await button('Continue').first().click();
  await button('Generate OTP').click();
  await typeCode('1357');
  await button('Verify OTP').click();
  await expect(page.getByText('Incorrect OTP. Please try again.')).toBeVisible();
  await typeCode('2468');
  await button('Verify OTP').click();
  await expect(page.getByText('Successfully Verified')).toBeVisible();

  const checks = embedded.getByRole('button', { name: 'Well done' });
  await expect(checks).toHaveCount(5);
  for (const index of [2, 3, 4]) {
    await checks.nth(index).click();
    await embedded.getByText(`${index + 1} of 5 checked`).waitFor();
  }
  await embedded.getByRole('button', { name: 'Add proof' }).first().click();
  const chooser = page.waitForEvent('filechooser');
  await button('Show All').click();
  const proof = { name: 'meter.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(3_000_000) };
  await (await chooser).setFiles(proof);
  await button('Upload').click();
  await expect(embedded.getByRole('button', { name: 'View the proof' })).toBeVisible();
  // By then the sheet has gone, which would take the next click.
  await expect(page.getByText('File uploaded successfully!')).toBeVisible();
  await embedded.getByRole('button', { name: 'Finish the session' }).click();
  await expect(page.getByText('End Verification')).toBeVisible();
  await typeCode('8642');
  await button('Verify OTP').click();
  await expect(page.getByText('100%')).toBeVisible();
  await button('Okay').click();
  await expect(page.getByText('Concluded')).toHaveCount(3);
});
