import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { Module } from './Module';

test("a module's share link goes into what is shared; a failed request leaves it without one", async () => {
  signIn();
  stubServer({ 'moduleId=9&': () => 'https://acme.test/s/9', 'moduleId=8&': () => status(500) });
  const module = new Module({ moduleId: 9, name: 'First Aid' });
  module.shareUrl = await Module.getSharableLink(9);

  expect(module.shareModuleData.metaData).toMatchObject({
    actionContext: 2,
    contextId: 9,
    actionUrl: 'https://acme.test/s/9',
    contextMeta: { title: 'First Aid' },
  });
  expect(await Module.getSharableLink(8)).toBeUndefined();
});
