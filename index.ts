// First of all: libraries ask for the text direction while they load.
import '@/platform/prepareDirection';
// Notes how the device is held at the start.
import '@/platform/orientationStates';

import { registerRootComponent } from 'expo';

import { App } from '@/App';

registerRootComponent(App);
