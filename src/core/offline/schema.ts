/**
 * User names repeat between organisations, so every table has a `dbPointer`. Times are milliseconds
 * as text. The two queues are replayed in the order of their rowid. Every start runs this: on a full phone it must not
 * write, or the downloads could be neither seen nor deleted.
 */
export const SCHEMA = `
  CREATE TABLE IF NOT EXISTS ServiceResponses (
    dbPointer TEXT NOT NULL,
    userName TEXT NOT NULL,
    serviceUrl TEXT NOT NULL,
    responseText TEXT NOT NULL,
    PRIMARY KEY (dbPointer, userName, serviceUrl)
  );

  CREATE TABLE IF NOT EXISTS ModuleDetails (
    dbPointer TEXT NOT NULL,
    userName TEXT NOT NULL,
    moduleId INTEGER NOT NULL,
    moduleData TEXT NOT NULL,
    updatedOn TEXT NOT NULL,
    fileUrls TEXT NOT NULL,
    PRIMARY KEY (dbPointer, userName, moduleId)
  );

  CREATE TABLE IF NOT EXISTS AnalyticsSyncData (
    id TEXT NOT NULL PRIMARY KEY DEFAULT (hex(randomblob(16))),
    dbPointer TEXT NOT NULL,
    userName TEXT NOT NULL,
    activityType INTEGER NOT NULL,
    activityId INTEGER NOT NULL,
    serviceUrl TEXT NOT NULL,
    analyticsId INTEGER NOT NULL,
    dataToSave TEXT NOT NULL,
    updatedOn TEXT NOT NULL
  );

  CREATE TABLE IF NOT EXISTS PresistSyncData (
    id TEXT NOT NULL PRIMARY KEY DEFAULT (hex(randomblob(16))),
    dbPointer TEXT NOT NULL,
    userName TEXT NOT NULL,
    serviceUrl TEXT NOT NULL,
    callType TEXT NOT NULL,
    dataToSave TEXT NOT NULL,
    updatedOn TEXT NOT NULL
  );

  CREATE TABLE IF NOT EXISTS quizSubmittedData (
    dbPointer TEXT NOT NULL,
    userName TEXT NOT NULL,
    id INTEGER NOT NULL,
    participantStatus INTEGER NOT NULL,
    questionAnswers TEXT NOT NULL,
    PRIMARY KEY (dbPointer, userName, id)
  );

  CREATE TABLE IF NOT EXISTS quizSavedData (
    dbPointer TEXT NOT NULL,
    userName TEXT NOT NULL,
    id INTEGER NOT NULL,
    quizData TEXT NOT NULL,
    PRIMARY KEY (dbPointer, userName, id)
  );
`;
