// Puts the licences of what the app is made of into each copy of it: on Android as a page, which an organisation can
// also publish and link, and on iPhones in the phone's settings.
import configPlugins from 'expo/config-plugins.js';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { licencesInApp } from './licencesInApp.mjs';

const { IOSConfig, withDangerousMod, withPodfile, withXcodeProject } = configPlugins;

const ENTITIES = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Some texts have form feeds, which no property list may hold. */
const escaped = (text) => text.replace(/[&<>]/g, (sign) => ENTITIES[sign]).replaceAll('\f', '');

const pageOf = (licences) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Licences</title>
<style>body { font-family: sans-serif; margin: 16px } h2 { font-size: 16px } pre { white-space: pre-wrap }</style>
<h1>Licences</h1>
${licences.map(({ title, text }) => `<h2>${escaped(title)}</h2>\n<pre>${escaped(text)}</pre>`).join('\n')}
`;

const linkTo = (File, Title) => ({ Type: 'PSChildPaneSpecifier', Title, File });
const textOf = ({ title, text }) => ({ Type: 'PSGroupSpecifier', Title: title, FooterText: text });

const entriesOf = (row) =>
  Object.entries(row).map(([key, value]) => `<key>${key}</key><string>${escaped(value)}</string>`);

/** A page of the phone's settings. */
const settingsOf = (rows) => `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0"><dict><key>PreferenceSpecifiers</key><array>
${rows.map((row) => `<dict>${entriesOf(row).join('')}</dict>`).join('\n')}
</array></dict></plist>
`;

const withLicencePage = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/assets');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'licences.html'), pageOf(await licencesInApp(projectRoot, 'android')));
      return mod;
    },
  ]);

const withLicenceSettings = (config) =>
  withDangerousMod(config, [
    'ios',
    async (mod) => {
      const { projectRoot, platformProjectRoot, projectName } = mod.modRequest;
      const folder = join(platformProjectRoot, projectName, 'Settings.bundle');
      const links = [linkTo('Licences', 'Licences'), linkTo('Pods', 'More licences')];
      const texts = (await licencesInApp(projectRoot, 'ios')).map(textOf);
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'Root.plist'), settingsOf(links));
      writeFileSync(join(folder, 'Licences.plist'), settingsOf(texts));
      return mod;
    },
  ]);

const withSettingsInProject = (config) =>
  withXcodeProject(config, (mod) => {
    const { projectName } = mod.modRequest;
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: join(projectName, 'Settings.bundle'),
      groupName: projectName,
      project: mod.modResults,
      isBuildFile: true,
    });
    return mod;
  });

const AFTER_INSTALL = 'post_install do |installer|\n';

/** CocoaPods lists the licences of all that it has downloaded. Google's map has its own in a packed file. */
const collectLicences = (projectName) => `
    require 'zlib'
    Dir["#{__dir__}/Pods/Target Support Files/Pods-*/Pods-*-acknowledgements.plist"].each do |file|
      licences = Xcodeproj::Plist.read_from_path(file)
      Dir["#{__dir__}/Pods/GoogleMaps/**/oss_licenses_maps.txt.gz"].first(1).each do |packed|
        text = Zlib::GzipReader.open(packed, &:read)
        licences['PreferenceSpecifiers'] << { 'Type' => 'PSGroupSpecifier', 'Title' => 'Google Maps', 'FooterText' => text }
      end
      Xcodeproj::Plist.write_to_path(licences, "#{__dir__}/${projectName}/Settings.bundle/Pods.plist")
    end

`;

const withPodLicences = (config) =>
  withPodfile(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(AFTER_INSTALL))
      throw new Error('The Podfile has changed: withPodLicences no longer fits.');
    const addition = collectLicences(mod.modRequest.projectName);
    mod.modResults.contents = contents.replace(AFTER_INSTALL, (start) => start + addition);
    return mod;
  });

export const withLicences = (config) =>
  [withLicencePage, withLicenceSettings, withSettingsInProject, withPodLicences].reduce(
    (changed, change) => change(changed),
    config,
  );
