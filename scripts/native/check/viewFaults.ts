import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import type { Views } from './generateCode';
import type { Library } from './linkLibraries';
import type { Project } from './makeProject';

const IOS_VIEWS = 'ios/build/generated/ios/ReactCodegen/RCTThirdPartyComponentsProvider.mm';

/** Only scripts for Android ask for it, though the library doesn't say so. */
const ANDROID_ONLY = ['RNGestureHandlerRootView'];

/** A view that nobody registers is an empty box on the phone. */
export function viewFaults(project: Project, libraries: Library[], viewsOf: Record<string, Views>) {
  const registered = project.read(IOS_VIEWS);
  return libraries.flatMap(({ name, android, ios }) => {
    const packages = android ? packagesIn(android.sourceDir) : [];
    const unlinked = packages.filter((each) => !android?.packageInstance.includes(`${each}(`));
    const views = ios ? namesForIos(viewsOf[name] ?? {}) : [];
    const missing = views.filter(
      (view) => !registered.includes(`@"${view}"`) && !hasViewManager(dirname(ios!.podspecPath), view),
    );
    return [
      ...unlinked.map((each) => `${name}: react-native.config.js doesn't link ${each} on Android.`),
      ...missing.map((view) => `${name}: the view ${view} isn't registered on iOS.`),
    ];
  });
}

const namesForIos = (views: Views) =>
  Object.keys(views).filter(
    (view) => !views[view]!.excludedPlatforms?.includes('iOS') && !ANDROID_ONLY.includes(view),
  );

const filesIn = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' });

/** A library for Android brings its views in packages. Only the first is found without help. */
const packagesIn = (folder: string) =>
  filesIn(folder)
    .filter((file) => /Package\.(?:java|kt)$/.test(file))
    .map(
      (file) =>
        /\bclass (\w+)\s*(?::|extends|implements)/.exec(readFileSync(join(folder, file), 'utf8'))?.[1],
    )
    .filter((name) => name !== undefined);

/** React Native's older way to bring a view needs no registration. */
const hasViewManager = (folder: string, view: string) =>
  filesIn(folder).some((file) => file.endsWith(`${view}Manager.mm`));
