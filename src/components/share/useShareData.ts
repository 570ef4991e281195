import { useEffect, useReducer } from 'react';

import { Module } from '@/models/module/Module';

/** The module's share data, with the link that the server gives for it. Until then, or without, the record's own. */
export function useShareData(module: Module) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    void Module.getSharableLink(module.moduleId).then((link) => {
      if (!link || typeof link !== 'string') return;
      module.shareUrl = link;
      redraw();
    });
  }, [module]);

  return module.shareModuleData;
}
