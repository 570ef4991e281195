import { readAttendanceCode } from './readAttendanceCode';

const CODE = { moduleId: 7, batchId: 12, sessionId: 3 };

test.each<[unknown, object, object | undefined]>([
  [CODE, {}, CODE],
  [CODE, { batchId: 12, sessionId: 3 }, CODE],
  [CODE, { batchId: 13 }, undefined],
  [CODE, { batchId: 12, sessionId: 4 }, undefined],
  [{ moduleId: 7 }, {}, { moduleId: 7, batchId: 0, sessionId: 0 }],
  [{ moduleId: 7 }, { batchId: 12 }, undefined],
  [{ moduleId: '7', batchId: '12' }, {}, { moduleId: 7, batchId: 12, sessionId: 0 }],
  [{ moduleId: 7, batchId: '12' }, { batchId: 12 }, undefined],
  ['no JSON', {}, undefined],
  [null, {}, undefined],
  [5, {}, undefined],
  [{ batchId: 12 }, {}, undefined],
  [{ ...CODE, moduleId: 0 }, {}, undefined],
  [{ ...CODE, moduleId: '5/../7' }, {}, undefined],
  [{ ...CODE, moduleId: [7] }, {}, undefined],
  [{ ...CODE, moduleId: '9'.repeat(30) }, {}, undefined],
  [{ ...CODE, batchId: '12?a=' }, {}, undefined],
  [{ ...CODE, sessionId: -1 }, {}, undefined],
  [{ ...CODE, sessionId: 1.5 }, {}, undefined],
])('the code %j, with %j expected, gives %j', (code, expected, payload) => {
  const text = typeof code === 'string' ? code : JSON.stringify(code);
  expect(readAttendanceCode(text, expected)).toEqual(payload);
});
