import { currentDbPointer } from '@/core/state/session';

import { read, statement, write } from './offlineDatabase';

/** A module that has been downloaded for offline use. */
export interface StoredModule {
  moduleId: number;
  /** The server's record, as JSON. */
  moduleData: string;
  /** Its list of `DownloadGroup`s, as JSON. */
  fileUrls: string;
}

const saveModule = statement(`
  INSERT INTO ModuleDetails (dbPointer, userName, moduleId, moduleData, updatedOn, fileUrls)
  VALUES (?, ?, ?, ?, ?, ?)
  ON CONFLICT DO UPDATE SET moduleData = excluded.moduleData, updatedOn = excluded.updatedOn`);

const saveFileList = statement(
  'UPDATE ModuleDetails SET fileUrls = ? WHERE dbPointer = ? AND userName = ? AND moduleId = ?',
);

const findModules = statement<StoredModule>(`
  SELECT moduleId, moduleData, fileUrls FROM ModuleDetails
  WHERE dbPointer = ? AND userName = ? ORDER BY rowid`);

const deleteModule = statement(
  'DELETE FROM ModuleDetails WHERE dbPointer = ? AND userName = ? AND moduleId = ?',
);

/** Takes a module record or the server's plain object. One that is stored already keeps its file list. */
export function persistModuleData(userName: string, module: { moduleId: number }, fileUrls = '[]') {
  const hasTextForm = module.toString !== Object.prototype.toString;
  const moduleData = hasTextForm ? module.toString() : JSON.stringify(module);
  return write(
    saveModule,
    currentDbPointer(),
    userName,
    module.moduleId,
    moduleData,
    `${Date.now()}`,
    fileUrls,
  );
}

/** For a module that is stored already. */
export const replaceModuleFiles = (userName: string, moduleId: number, fileUrls: string) =>
  write(saveFileList, fileUrls, currentDbPointer(), userName, moduleId);

/** In the order they were downloaded. Rejects when offline use is not allowed. */
export const retrieveModuleDataForUser = (userName: string) =>
  read(findModules, currentDbPointer(), userName);

/** Other users of this device keep theirs. */
export const removeModule = (userName: string, moduleId: number) =>
  write(deleteModule, currentDbPointer(), userName, moduleId);
