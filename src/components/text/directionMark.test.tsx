import { deviceDirection } from '@test/platform/direction/direction';

import { AppText } from './AppText';
import { directionMark } from './directionMark';

afterEach(() => void (deviceDirection.current = 'ltr'));

test('an Arabic sentence that begins with a Latin name is marked, and nothing else', () => {
  const session = [<AppText key="name">Session 1</AppText>, ' ', 'تبدأ غدًا صباحًا'];
  expect(directionMark(session)).toBe('');

  deviceDirection.current = 'rtl';
  expect(directionMark(session)).toBe('\u200f');
  expect(directionMark('Asha تكتب رسالة')).toBe('\u200f');
  for (const words of [
    'Asha Rao (asha)',
    'This الفريق was disabled.',
    'كتبت Asha Rao',
    '3 وحدات',
    7,
    undefined,
  ])
    expect(directionMark(words)).toBe('');
});
