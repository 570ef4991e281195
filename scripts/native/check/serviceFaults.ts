import type { Library } from './linkLibraries';
import type { Project } from './makeProject';

const SERVICE_LIBRARIES = [
  '@intercom/intercom-react-native',
  '@react-native-firebase/app',
  '@react-native-firebase/messaging',
  'react-native-freshchat-sdk',
];

/** An outside service's library can't start without an account, and is missed with one. */
export function serviceFaults(project: Project, libraries: Library[]) {
  const isWanted = project.services === 'all services';
  const isLinked = (name: string) => libraries.some((library) => library.name === name);
  const properties = JSON.parse(project.read('ios/Podfile.properties.json')) as Record<string, string>;
  const hasGoogleMap = project.read('ios/Podfile').includes('react-native-maps/Google');
  const leavesOutOldClasses = project.read('android/build.gradle').includes("module: 'play-services-gcm'");
  const isMapStatic = properties['ios.forceStaticLinking']?.includes('react-native-maps');

  return [
    ...SERVICE_LIBRARIES.filter((name) => isLinked(name) !== isWanted).map(
      (name) => `${name} ${isWanted ? "isn't" : 'is'} linked.`,
    ),
    ...(isWanted && !leavesOutOldClasses
      ? ["Freshchat's library brings Android classes that AndroidX has too."]
      : []),
    ...(hasGoogleMap && properties['ios.useFrameworks'] === 'dynamic' && !isMapStatic
      ? ["CocoaPods refuses Google's map among dynamic frameworks."]
      : []),
  ];
}
