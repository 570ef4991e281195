import { createContext } from 'react';

/** True in a box on its way out. Touches no longer reach it, but keys and screen readers would. */
export const IsClosing = createContext(false);
