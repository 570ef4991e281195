// Firebase is linked only where the edition has its service file: without one it couldn't start, and on iOS it
// would want the whole project built otherwise. Gradle and CocoaPods read this file, perhaps without EDITION
// set, so it goes by the edition that scripts/setup.mjs wrote last, as the app's bundle does.
const { FIREBASE_ANDROID_FILE, FIREBASE_IOS_FILE } = require('./src/generated/edition.json');

const platforms = {
  ...(!FIREBASE_ANDROID_FILE && { android: null }),
  ...(!FIREBASE_IOS_FILE && { ios: null }),
};

module.exports = {
  dependencies: {
    '@react-native-firebase/app': { platforms },
    '@react-native-firebase/messaging': { platforms },
  },
};
