import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Library } from './linkLibraries';
import type { Project } from './makeProject';

const COMBINE = 'node_modules/@react-native/codegen/lib/cli/combine/combine-js-to-schema-cli.js';
const GENERATE = 'node_modules/react-native/scripts/generate-specs-cli.js';
const GENERATE_FOR_IOS = 'node_modules/react-native/scripts/generate-codegen-artifacts.js';

/** The views that a library's scripts ask for, each with the platforms that don't have it. */
export type Views = Record<string, { excludedPlatforms?: string[] }>;

interface Schema {
  modules: Record<string, { components?: Views }>;
}

/** Generates each library's code as Gradle does, and gives its views by the library's name. */
export async function generateAndroidCode(project: Project, libraries: Library[]) {
  const views: Record<string, Views> = {};
  const waiting = libraries.values();
  const work = async () => {
    for (const library of waiting) views[library.name] = await generateFor(project, library);
  };
  await Promise.all([work(), work(), work(), work()]);
  return views;
}

async function generateFor(project: Project, { name, root, codegen }: Library): Promise<Views> {
  if (!codegen) return {};
  const folder = join(project.folder, 'generated', name);
  const schema = join(folder, 'schema.json');
  mkdirSync(folder, { recursive: true });
  await project.run([COMBINE, '--platform', 'android', schema, join(root, codegen.jsSrcsDir)]);

  if (!codegen.includesGeneratedCode) {
    const javaPackage = codegen.android?.javaPackageName ?? 'com.facebook.fbreact.specs';
    const names = ['--libraryName', codegen.name, '--javaPackageName', javaPackage];
    await project.run([
      GENERATE,
      '--platform',
      'android',
      '--schemaPath',
      schema,
      '--outputDir',
      folder,
      ...names,
    ]);
  }
  const { modules } = JSON.parse(readFileSync(schema, 'utf8')) as Schema;
  return Object.assign({}, ...Object.values(modules).map(({ components }) => components));
}

/** Generates the code of all libraries as CocoaPods does. */
export const generateIosCode = (project: Project) =>
  project.run([GENERATE_FOR_IOS, '-p', project.folder, '-o', join(project.folder, 'ios'), '-t', 'ios']);
