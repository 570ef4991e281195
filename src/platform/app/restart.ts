import { reloadAppAsync } from 'expo';

/**
 * Starts the app's logic again. This run has a few moments left, in which whoever waits does nothing more. Resolves only
 * when the platform refuses: then the run simply goes on.
 */
export const restart = () => new Promise<void>((goOn) => void reloadAppAsync().catch(() => goOn()));
