import { AppState, type AppStateStatus } from 'react-native';

/** Only iOS knows "inactive": under the app switcher, a call or a system dialogue. In the browser a hidden page is in the background. */
export type AppStateName = 'active' | 'inactive' | 'background';

// A state that the system doesn't know yet counts as active: it tells as soon as that is wrong.
const named = (state: AppStateStatus): AppStateName =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const getAppState = () => named(AppState.currentState);

/** Returns the function that stops listening. */
export function onAppStateChange(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(named(state)));
  return () => subscription.remove();
}
