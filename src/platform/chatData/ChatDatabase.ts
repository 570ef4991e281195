export interface ChatDataSettings {
  apiKey: string;
  authDomain: string;
  databaseURL: string;
  projectId: string;
  storageBucket: string;
  messagingSenderId: string;
  /** In the workbench the sandbox checks the sign-in too. */
  sandboxUrl?: string;
}

/** The newest children of a node, by their keys. */
export interface Newest {
  last: number;
  /** Only up to this key, which counts too. */
  upTo?: string;
}

/**
 * The chat's realtime database. What it promises:
 *
 * - The library is loaded at the first `signIn`. Before it, and after `signOut`, writes and watches do nothing.
 * - `signIn` resolves once the database knows the user: whatever is watched from then on is allowed. It rejects
 *   when the token is refused, and when a `signOut` or another `signIn` has overtaken it.
 * - `signOut` ends every watch, and the presence with it. Nothing of this user reaches the next one: writes that still
 *   wait are dropped, and never resolve.
 * - A watch calls at once with what is there, and again after every change, also after the device's own writes.
 *   It lives through lost connections. `undefined` means that the node is empty.
 * - Children come in the order of their keys, which is the order in which they were added.
 * - Writes never reject. While offline they wait, and show in the device's own watches at once. Who needs to know
 *   awaits them: they resolve with whether the database has taken the value.
 *
 * Paths have no leading "/". The database keeps no empty list, object or `null`: such a value is gone when read.
 */
export interface ChatDatabase {
  signIn(settings: ChatDataSettings, customToken: string): Promise<void>;
  signOut(): Promise<void>;

  /** Rejects when no answer comes within 15 seconds. */
  read<Value>(path: string, newest?: Newest): Promise<Value | undefined>;
  /**
   * Returns the function that ends it. `onRefused` is called if the user may not read this, or no longer. Of the newest
   * children, those that haven't changed come as the same records.
   */
  watch<Value>(
    path: string,
    onValue: (value: Value | undefined) => void,
    options?: { newest?: Newest; onRefused?: () => void },
  ): () => void;
  /** Each child that is there, was added or has changed, by itself. */
  watchChildren<Value>(path: string, onChild: (value: Value, key: string) => void): () => void;

  /** Without a value it takes the node away. */
  write(path: string, value?: unknown): Promise<boolean>;
  /** Changes these members of the node and leaves the others. */
  update(path: string, members: object): Promise<boolean>;
  /** Adds a child under a new key, which is known at once; empty when nobody is signed in. */
  add(path: string, value: unknown): { key: string; isTaken: Promise<boolean> };

  /** The node is `true` while this device is connected, and then the time at which the connection ended. */
  keepPresence(path: string): void;
}
