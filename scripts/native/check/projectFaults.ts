import type { Project } from './makeProject';

/** What an iPhone's release needs beside the permissions. */
export function projectFaults(project: Project) {
  const hasScenes = project.read('ios/AcmeLearning/Info.plist').includes('<key>UIApplicationSceneManifest<');
  const knowsEdition = /^export EDITION=acme$/m.test(project.read('ios/.xcode.env'));
  return [
    ...(hasScenes ? [] : ["iOS 27 wouldn't start the app: its Info.plist has no scene manifest."]),
    ...(knowsEdition ? [] : ["Xcode doesn't know the edition: .xcode.env lacks it."]),
  ];
}
