// First of all: libraries ask for the text direction while they load.
import '@/platform/direction/prepareDirection';
// Notes how the device is held at the start.
import '@/platform/orientation/orientationStates';

import { registerRootComponent } from 'expo';

import { App } from '@/App';

registerRootComponent(App);
