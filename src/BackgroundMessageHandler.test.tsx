import { BackgroundMessageHandler } from './BackgroundMessageHandler';
import { features } from './features';

test('a message reaches the feature that shows it, though no screen has ever been mounted', async () => {
  const dataMessageWithImages = jest.fn();
  features.push({ services: { dataMessageWithImages } });
  await BackgroundMessageHandler({ messageId: '1', data: {} });
  expect(dataMessageWithImages).toHaveBeenCalledWith({ messageId: '1', data: {} });
});
