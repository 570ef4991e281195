import { reloadAppAsync } from 'expo';

/** Starts the app's logic again. When the platform refuses, this run simply goes on. */
export function restart() {
  reloadAppAsync().catch(() => {});
}
