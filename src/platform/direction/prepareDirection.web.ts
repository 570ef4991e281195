// The app's first import, and the one file that acts when it loads. Libraries read
// `I18nManager.isRTL`, often while they load, and react-native-web leaves it undefined.
import { I18nManager } from 'react-native';

import { isRTL } from './direction';

const constants = { isRTL: isRTL(), doLeftAndRightSwapInRTL: false };
Object.assign(I18nManager, constants, { getConstants: () => constants });

// Dialogues are drawn outside the root view, so the document needs the direction as well.
document.documentElement.dir = isRTL() ? 'rtl' : 'ltr';
