import type { Step } from '../../stops/Stop';
import { alertTexts, namesOf, openModal, reachableViews, shownViews } from '../checks/shownViews';
import { flatten, type NativeView } from '../device/NativeView';
import type { Phone } from '../device/Phone';
import { reportConnection } from '../native/connection';

/** As long as the browser waits for a control. */
const PATIENCE_MS = 8000;
const LONG_PRESS_MS = 700;

function named(phone: Phone, english: string) {
  const wordings = phone.app?.wordingsOf(english) ?? [english];
  return (name: string) => wordings.includes(name);
}

export const comesToShow = (phone: Phone, name: string) =>
  phone.waitUntil(
    () =>
      [...alertTexts(phone.screen), ...shownViews(phone.screen).flatMap(namesOf)].some(named(phone, name)),
    PATIENCE_MS,
  );

/** Gives the reason where the step can't be taken. */
export async function takeStep(phone: Phone, step: Step): Promise<string | undefined> {
  if ('order' in step) return void step.order(phone.network.sandbox);
  if ('wait' in step) return void (await phone.wait(step.wait));
  if ('isConnected' in step) return void reportConnection(phone, step.isConnected);
  if ('open' in step) return void phone.app!.open(step.open, step.params);
  if ('back' in step) return void goBack(phone);

  const succeeds = (attempt: () => boolean) => phone.waitUntil(attempt, PATIENCE_MS);
  if ('pageSays' in step)
    return (await succeeds(() => speakForPage(phone, step.pageSays)))
      ? undefined
      : 'there is no embedded page';
  if ('toCard' in step)
    return (await succeeds(() => scrollToCard(phone, step.toCard))) ? undefined : 'there is no such card';
  if ('press' in step)
    return (await succeeds(() => press(phone, step.press)))
      ? undefined
      : `"${step.press}" can't be pressed: it isn't on the screen, or is covered or disabled`;
  if ('hold' in step)
    return (await succeeds(() => !!find(phone, step.hold))) && (await hold(phone, step.hold))
      ? undefined
      : `"${step.hold}" takes no long press`;
  return (await succeeds(() => type(phone, step.type, step.into)))
    ? undefined
    : `there is no field "${step.into}"`;
}

function find(phone: Phone, name: string, isOfKind: (view: NativeView) => boolean = () => true) {
  const isMeant = named(phone, name);
  return reachableViews(phone.screen).findLast((view) => isOfKind(view) && namesOf(view).some(isMeant));
}

/** A modal's window keeps the press from the app's own. */
function goBack(phone: Phone) {
  const modal = openModal(phone.screen);
  if (modal) phone.screen.send(modal, 'topRequestClose');
  else phone.emit('hardwareBackPress', null);
}

function scrollToCard(phone: Phone, number: number) {
  const list = find(phone, 'carouselList');
  const { snapToOffsets, snapToInterval } = (list?.props ?? {}) as {
    snapToOffsets?: number[];
    snapToInterval?: number;
  };
  const y = snapToInterval ? snapToInterval * (number - 1) : snapToOffsets?.[number - 1];
  if (!list || y === undefined) return false;
  // An interval goes on for ever, and the cards don't.
  if (snapToInterval && y + snapToInterval > phone.screen.layout.boxOf(list.children[0]!).height)
    return false;
  phone.screen.send(list, 'topScroll', { contentOffset: { x: 0, y } });
  return true;
}

function press(phone: Phone, name: string) {
  const { screen } = phone;
  const alert = screen.alerts.at(-1);
  if (alert) {
    const button = alert.buttons.find(({ text }) => named(phone, name)(text));
    if (button) screen.alerts.pop();
    button?.press();
    return Boolean(button);
  }

  const control = find(phone, name);
  if (!control?.type.endsWith('Switch')) return Boolean(control && screen.tap(control));
  screen.send(control, 'topChange', { value: !(control.props.on ?? control.props.value) });
  return true;
}

async function hold(phone: Phone, name: string) {
  const lift = phone.screen.touch(find(phone, name)!);
  await phone.wait(LONG_PRESS_MS);
  return lift();
}

function type(phone: Phone, text: string, into: string) {
  const field = find(phone, into, ({ isInput, props }) => isInput && props.editable !== false);
  if (!field) return false;
  phone.screen.send(field, 'topFocus');
  phone.screen.send(field, 'topChange', { text, eventCount: (field.props.mostRecentEventCount ?? 0) + 1 });
  return true;
}

function speakForPage({ screen }: Phone, message: unknown) {
  const pageIn = (views: NativeView[]) => views.findLast(({ type }) => type === 'RNCWebView');
  // A page goes on talking under a mask.
  const page = pageIn(shownViews(screen)) ?? pageIn(flatten(screen.views, () => false));
  if (!page) return false;
  const { uri, baseUrl } = page.props.newSource;
  const data = typeof message === 'string' ? message : JSON.stringify(message);
  screen.send(page, 'topMessage', { url: uri ?? baseUrl, data });
  return true;
}
