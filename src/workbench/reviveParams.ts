import { emptyFn } from '@/core/base/emptyFn';

export interface RecordMark {
  $record: string;
  args: unknown[];
}

export interface CallbackMark {
  $callback: true;
}

type RecordClass = new (...args: unknown[]) => unknown;

const classFiles = require.context('../models', true, /\/[A-Z]\w+\.ts$/);

/** Route parameters from JSON, in which marks stand for what JSON can't hold. */
export const reviveParams = (params: object): Record<string, unknown> =>
  JSON.parse(JSON.stringify(params), (_key, value) => {
    if (value?.$callback) return emptyFn;
    return value?.$record ? makeRecord(value) : value;
  });

function makeRecord({ $record: name, args }: RecordMark) {
  const file = classFiles.keys().find((path) => path.endsWith(`/${name}.ts`));
  const Class = file && classFiles<Record<string, RecordClass>>(file)[name];
  if (!Class) throw new Error(`No file ${name}.ts in src/models exports the class ${name}.`);
  return new Class(...args);
}
