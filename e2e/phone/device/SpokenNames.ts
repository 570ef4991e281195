import type { NativeView, Props } from './NativeView';

const nameOf = ({ accessibilityLabel, accessibilityState, accessibilityValue }: Props) =>
  [accessibilityLabel, accessibilityState?.busy && 'busy', accessibilityValue?.text]
    .filter(Boolean)
    .join(', ');

/** What Android has TalkBack call a view. It is written anew with every change, but never emptied. */
export class SpokenNames {
  private readonly spoken = new Map<number, string>();

  update({ tag, props }: NativeView) {
    const name = nameOf(props);
    if (name) this.spoken.set(tag, name);
  }

  /** The name that a view has kept, though it has another one by now, or none. */
  outdatedNameOf({ tag, props }: NativeView) {
    const spoken = this.spoken.get(tag);
    return spoken === nameOf(props) ? undefined : spoken;
  }
}
