// First of all: libraries ask for the text direction while they load.
import '@/platform/direction/prepareDirection';
// Notes how the device is held at the start.
import '@/platform/orientation/orientationStates';

import { registerRootComponent } from 'expo';

import { App } from '@/App';
import { push } from '@/platform/push/push';

// Here, because a message can start the app without a screen. Its code loads when the first one comes.
push.setBackgroundHandler((message) => {
  const { BackgroundMessageHandler } =
    require('@/BackgroundMessageHandler') as typeof import('@/BackgroundMessageHandler');
  return BackgroundMessageHandler(message);
});

registerRootComponent(App);
