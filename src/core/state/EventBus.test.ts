import { EventBus } from './EventBus';

afterEach(() => EventBus.unbind('userCoached'));

test('a listener gets the arguments as they were fired, on its scope', () => {
  const [listener, scope] = [jest.fn(), {}];
  EventBus.bind('ajax:failure', listener, scope);
  EventBus.fire('ajax:failure', 503, 'Unavailable', '{}');
  expect(listener.mock.calls).toEqual([[503, 'Unavailable', '{}']]);
  expect(listener.mock.contexts[0]).toBe(scope);
});

test('a listener bound to fire once runs once, even when it fires the event itself', () => {
  const listener = jest.fn(() => EventBus.fire('userCoached'));
  EventBus.bind('userCoached', listener, undefined, { fireOnce: true });
  EventBus.fire('userCoached');
  expect(listener).toHaveBeenCalledTimes(1);
});

test('unbinding narrows by listener and by scope', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  EventBus.bind('userCoached', first, 'a');
  EventBus.bind('userCoached', first, 'b');
  EventBus.bind('userCoached', second, 'a');

  EventBus.unbind('userCoached', first, 'a');
  EventBus.fire('userCoached');
  EventBus.unbind('userCoached', first);
  EventBus.fire('userCoached');
  EventBus.unbind('userCoached');
  EventBus.fire('userCoached');

  expect(first.mock.contexts).toEqual(['b']);
  expect(second).toHaveBeenCalledTimes(2);
});
