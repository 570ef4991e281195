/*
 * Describes the states of downloading a module and using it offline. Several stops chain two step
 * lists, DOWNLOAD and then GO_OFFLINE, in that order because a download needs the connection that
 * the second list takes away. A step that follows them picks the state to show.
 */
import { ModuleTypes } from '../../sandbox/records/modules';
import type { Step, Stop } from '../stops/Stop';

const LIFTING = 'Lifting Without Hurting Your Back';

const inModule = (moduleId: number) =>
  ({
    route: 'ActivitiesView',
    params: { selectedModule: { moduleId, moduleType: ModuleTypes.SELFPACED } },
  }) satisfies Partial<Stop>;

/**
 * The wait gives the download time to finish before a following list drops the connection.
 */
const DOWNLOAD: Step[] = [{ press: 'Download' }, { wait: 2500 }];
const GO_OFFLINE: Step[] = [{ isConnected: false }, { press: 'Go Offline' }, { wait: 600 }];

export const stops: Stop[] = [
  {
    name: 'a module is downloaded',
    ...inModule(109),
    steps: [{ press: 'Download' }],
    shows: ['Downloaded!'],
  },
  {
    name: 'a download fails',
    // A null answer to the document details makes the download fail, after which the Download
    // button is expected again beside the error.
    arrange: ({ orders }) => orders.answerWith(/getDocumentActivityDetails/, null),
    ...inModule(141),
    steps: [{ press: 'Download' }],
    shows: ['Error while downloading the file', 'Download'],
  },
  { name: 'no downloads', steps: GO_OFFLINE, shows: ['Offline Modules'] },
  {
    name: 'the downloads',
    ...inModule(109),
    steps: [...DOWNLOAD, ...GO_OFFLINE],
    shows: ['offline-modules', LIFTING],
  },
  {
    name: 'a downloaded document',
    ...inModule(109),
    steps: [...DOWNLOAD, ...GO_OFFLINE, { press: LIFTING }, { press: 'activity-row-1092' }],
    shows: ['carouselList'],
  },
  {
    name: 'deleting a download',
    ...inModule(109),
    steps: [...DOWNLOAD, ...GO_OFFLINE, { press: 'module-delete-109' }],
    shows: ['Yes', 'No'],
  },
  {
    name: 'the network is back',
    ...inModule(109),
    steps: [...DOWNLOAD, ...GO_OFFLINE, { isConnected: true }],
    shows: ['You are back online!', 'Go Online'],
  },
];
