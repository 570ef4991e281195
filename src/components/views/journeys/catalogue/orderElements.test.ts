import { orderElements } from './orderElements';

test('the steps stand in their order, whatever the kind of their ids; gaps are skipped', () => {
  const elements = orderElements({
    modules: [{ id: 9, name: 'Module', moduleType: 1 }],
    artifacts: [
      { id: 'a', title: 'Artifact', image_url: 'a.png' },
      { id: '7', title: 'Hidden by the training' },
    ],
    ojts: [{ ojtId: 7, ojtName: 'Training' }],
    learningItems: [
      { learningItemId: '9', orderNo: 5 },
      { learningItemId: 'a', orderNo: 1 },
      { learningItemId: 'evaluation', orderNo: 2 },
      { learningItemId: '7', orderNo: 3 },
    ],
  });
  expect(elements.map(({ name, moduleType }) => [name, moduleType])).toEqual([
    ['Artifact', 5],
    ['Training', 8],
    ['Module', 1],
  ]);
  expect(orderElements({})).toEqual([]);
});
