import { UsersSelectionListView } from '@/components/people/UsersSelectionListView';
import type { Feature } from '@/navigation/slots';

import { CreateBuzzView } from './composer/CreateBuzzView';
import { BuzzListView } from './feed/BuzzListView';
import { BuzzTabItem } from './feed/BuzzTabItem';
import { MultiTypeBuzzTabItem } from './feed/MultiTypeBuzzTabItem';
import { BuzzView } from './post/BuzzView';

export const buzz: Feature = {
  routes: {
    BuzzView: () => BuzzView,
    CreateBuzzView: () => CreateBuzzView,
    UserSelectionList: () => UsersSelectionListView,
  },
  tabs: {
    BuzzTabTrigger: () => BuzzTabItem,
    MultiTypeBuzzTabTrigger: () => MultiTypeBuzzTabItem,
  },
  pieces: {
    BuzzListView: () => BuzzListView,
    SkillBuzzTab: () => BuzzListView,
  },
};
