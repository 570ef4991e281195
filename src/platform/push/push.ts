import { TurboModuleRegistry } from 'react-native';

import { firebasePush } from './firebasePush';
import { noPush } from './noPush';

// Firebase is linked only into an edition that has its service file (react-native.config.js).
export const push = TurboModuleRegistry.get('NativeRNFBTurboMessaging') ? firebasePush : noPush;
