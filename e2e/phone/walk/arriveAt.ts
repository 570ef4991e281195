import { findUser } from '../../../sandbox/records/users';
import { paramsJson } from '../../stops/params';
import type { Stop } from '../../stops/Stop';
import type { Phone } from '../device/Phone';

/** Screens fade in for half a second. */
export const SETTLING_MS = 1000;
const START_MS = 10_000;

/** Starts the app, signs in and opens the stop's route. `onStart` hears of every start. */
export async function arriveAt(phone: Phone, stop: Stop, onStart: () => void) {
  const { network } = phone;
  const { user = 'asha', link, notification, route } = stop;
  const isTapped = Boolean(link ?? notification);
  // A sign-in is only the way to a stop. What follows it is the stop, unless a route leads further.
  const isAtStop = () => !route && (user === null || Boolean(phone.app?.isSignedIn()));

  async function start(tapped: Pick<Stop, 'link' | 'notification'> = {}) {
    phone.launch(tapped.link, tapped.notification);
    if (!(await phone.waitUntil(() => phone.app, START_MS))) throw new Error("the app doesn't start");
    onStart();
  }

  if (user !== null) {
    await start();
    if (!isTapped) network.isAtStop = isAtStop;
    await signIn(phone, user);
    await phone.wait(SETTLING_MS);
  }
  if (user === null || isTapped) {
    network.isAtStop = isAtStop;
    await start(stop);
    await phone.wait(SETTLING_MS);
  }
  if (route) {
    network.isAtStop = () => true;
    const params = paramsJson(stop, network.sandbox.records);
    phone.app!.open(route, params && JSON.parse(params));
    await phone.wait(SETTLING_MS);
  }
}

async function signIn(phone: Phone, userName: string) {
  const user = findUser(phone.network.sandbox.records.users, userName);
  if (!user) throw new Error(`the sandbox has no user "${userName}"`);

  const app = phone.app!;
  let hasEnded = false;
  const signingIn = app.signIn(user.userName, user.password);
  const end = () => (hasEnded = true);
  signingIn.then(end, end);
  // A change of direction restarts the app, which then signs in by itself.
  await phone.waitUntil(() => hasEnded || phone.app?.isSignedIn(), START_MS);
  if (hasEnded) await signingIn;
}
