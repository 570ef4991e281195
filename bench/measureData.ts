import type { CDPSession } from '@playwright/test';

interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[], ...unknown[]] } };
  nodes: number[];
}

const DATA = [
  'object',
  'array',
  'closure',
  'string',
  'concatenated string',
  'sliced string',
  'number',
  'regexp',
];

/**
 * What the app keeps in memory, in MB, once the garbage is gone. The browser's engine also compiles what is used
 * often, and that alone grows by a tenth; phones run finished bytecode.
 */
export async function measureData(devTools: CDPSession) {
  const chunks: string[] = [];
  const add = ({ chunk }: { chunk: string }) => void chunks.push(chunk);
  devTools.on('HeapProfiler.addHeapSnapshotChunk', add);
  await devTools.send('HeapProfiler.collectGarbage');
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  devTools.off('HeapProfiler.addHeapSnapshotChunk', add);

  const { snapshot, nodes } = JSON.parse(chunks.join('')) as Snapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [typeAt, sizeAt] = [fields.indexOf('type'), fields.indexOf('self_size')];
  const isData = types[0].map((type) => DATA.includes(type));
  let bytes = 0;
  for (let node = 0; node < nodes.length; node += fields.length)
    if (isData[nodes[node + typeAt]!]) bytes += nodes[node + sizeAt]!;
  return bytes / 1e6;
}
