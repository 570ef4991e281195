import type { Navigator } from '@/core/navigateTo';
import type { ModuleDetailsViewContext } from '@/models/module/ModuleDetailsViewContext';

interface ModuleBatchesTabProps extends ModuleDetailsViewContext {
  navigation: Navigator;
}

/** The feed of one module. */
interface ModuleBuzzProps {
  contextName: string;
  contextId: number;
  navigation: Navigator;
  isInsideModule: boolean;
  /** One of `ShareTypes`. */
  shareType: number;
  isFromModuleView?: boolean;
}

declare module '@/navigation/slots' {
  interface DeclaredPieces {
    ModuleBatchesTabView: ModuleBatchesTabProps;
    BuzzListView: ModuleBuzzProps;
  }
}
