import { createContext } from 'react';

import type { ModuleDetailsViewContext as Value } from '@/models/module/ModuleDetailsViewContext';

/** Only the tabs of the details read it: outside that screen it is empty. */
export const ModuleDetailsViewContext = createContext({} as Value);
