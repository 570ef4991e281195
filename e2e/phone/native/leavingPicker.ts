import type { Phone } from '../device/Phone';

const LEAVING_MS = 500;

const leavingFrom = new WeakSet<Phone>();

/** An iPhone's picker answers first, and leaves then. */
export function letPickerLeave(phone: Phone) {
  if (phone.platform !== 'ios') return;
  leavingFrom.add(phone);
  phone.clock.after(LEAVING_MS, () => leavingFrom.delete(phone));
}

export const isPickerLeaving = (phone: Phone) => leavingFrom.has(phone);
