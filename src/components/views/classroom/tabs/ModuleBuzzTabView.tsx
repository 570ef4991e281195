import type { Navigator } from '@/core/navigateTo';
import { ShareTypes } from '@/models/codes/buzzCodes';
import type { Module } from '@/models/module/Module';
import { Piece } from '@/navigation/Piece';

interface Props {
  moduleData: Module;
  navigation: Navigator;
}

/** What people post about a module. */
export const ModuleBuzzTabView = ({ moduleData, navigation }: Props) => (
  <Piece
    of="BuzzListView"
    contextName={moduleData.name}
    contextId={moduleData.moduleId}
    navigation={navigation}
    shareType={ShareTypes.SPECIFIC_MODULE}
    isInsideModule
    isFromModuleView
  />
);
