import { batchInfo } from '../../sandbox/records/batches';
import type { Records } from '../../sandbox/records/makeRecords';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { CALLBACK } from '../stops/params';
import type { Stop } from '../stops/Stop';

const arrange = ({ orders }: Sandbox) => orders.addBatchesToClose();

const completing = (id: number) => ({
  user: 'tara',
  arrange,
  route: 'ClassroomCompletionView' as const,
  params({ batches, modules }: Records) {
    const batch = batches.find(({ batchId }) => batchId === id)!;
    return {
      title: modules.find(({ moduleId }) => moduleId === batch.moduleId)?.name,
      batch: { ...batchInfo(batch), moduleId: batch.moduleId },
      onGoBack: CALLBACK,
    };
  },
});

export const stops: Stop[] = [
  {
    name: 'to close',
    user: 'tara',
    arrange,
    route: 'ClassroomCompletionTodoListView',
    shows: ['First Aid Workshop'],
  },
  { name: 'nothing to close', user: 'tara', route: 'ClassroomCompletionTodoListView' },
  { name: 'a batch that needs a photo', ...completing(1389), shows: ['Add Proof', 'Mark as complete'] },
  {
    name: 'with a photo',
    ...completing(1389),
    picks: { name: 'class.jpg', mimeType: 'image/jpeg', size: 2000 },
    steps: [{ press: 'Add Proof' }, { press: 'Camera' }],
    shows: ['Delete'],
  },
  {
    name: 'who is unmarked',
    ...completing(1059),
    steps: [{ press: '6 Unmarked Count' }, { wait: 4000 }],
    shows: ['Zainab Sheikh'],
  },
  {
    name: 'somewhere else',
    ...completing(1369),
    steps: [{ press: 'Mark as complete' }, { wait: 1000 }],
    shows: ['Location Mismatch'],
  },
];
