import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Library } from './linkLibraries';
import type { Project } from './makeProject';

/** Firebase's Android libraries from this version on can be read only by this Kotlin or a newer one. */
const FIREBASE_KOTLIN = { firebase: 35, kotlin: 2.4 };

/** Some libraries write their build script in Kotlin: "build.gradle.kts". */
const textOf = (file: string) => readFileSync(existsSync(file) ? file : `${file}.kts`, 'utf8');
const numberIn = (text: string, pattern: RegExp) => Number(pattern.exec(text)?.[1] ?? NaN);

export function versionFaults(project: Project, libraries: Library[]) {
  const versions = readFileSync('node_modules/react-native/gradle/libs.versions.toml', 'utf8');
  const minSdk = numberIn(versions, /^minSdk = "(\d+)/m);
  const kotlin = numberIn(versions, /^kotlin = "(\d+\.\d+)/m);
  const minIos = numberIn(project.read('ios/Podfile'), /deploymentTarget'\] \|\| '([\d.]+)'/);
  const faults: string[] = [];

  for (const { name, root, android, ios } of libraries) {
    const gradle = android ? textOf(join(android.sourceDir, 'build.gradle')) : '';
    const podspec = ios ? textOf(ios.podspecPath) : '';
    if (numberIn(gradle, /minSdk(?:Version)?[ =(]+(\d+)/) > minSdk)
      faults.push(`${name} needs a newer Android.`);
    if (numberIn(podspec, /ios\b[^\n\d]{1,25}(\d+\.\d+)/) > minIos) faults.push(`${name} needs a newer iOS.`);

    const { sdkVersions } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
    const firebase = parseInt(sdkVersions?.android?.firebase, 10);
    if (firebase >= FIREBASE_KOTLIN.firebase && kotlin < FIREBASE_KOTLIN.kotlin)
      faults.push(`${name} needs Kotlin ${FIREBASE_KOTLIN.kotlin}, and React Native builds with ${kotlin}.`);
  }
  return faults;
}
