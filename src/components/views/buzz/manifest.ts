import type { Feature } from '@/navigation/slots';

const feed = () => require('./feed/BuzzListView') as typeof import('./feed/BuzzListView');
const picker = () =>
  require('@/components/people/UsersSelectionListView') as typeof import('@/components/people/UsersSelectionListView');

export const buzz: Feature = {
  routes: {
    BuzzView: () => (require('./post/BuzzView') as typeof import('./post/BuzzView')).BuzzView,
    CreateBuzzView: () =>
      (require('./composer/CreateBuzzView') as typeof import('./composer/CreateBuzzView')).CreateBuzzView,
    UserSelectionList: () => picker().UsersSelectionListView,
  },
  tabs: {
    BuzzTabTrigger: () => (require('./feed/BuzzTabItem') as typeof import('./feed/BuzzTabItem')).BuzzTabItem,
    MultiTypeBuzzTabTrigger: () =>
      (require('./feed/MultiTypeBuzzTabItem') as typeof import('./feed/MultiTypeBuzzTabItem'))
        .MultiTypeBuzzTabItem,
  },
  pieces: {
    BuzzListView: () => feed().BuzzListView,
    SkillBuzzTab: () => feed().BuzzListView,
  },
};
