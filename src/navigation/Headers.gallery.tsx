import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Specimen } from '@/components/gallery/Specimen';
import type { Navigator } from '@/core/navigateTo';
import { MyProfileMode } from '@/core/tables/myProfileMode';
import type { RouteParams } from '@/core/tables/routeParams';

import { rowOf } from './mainRoutes';
import type { MainRouteName } from './routes/MainRoute';

type Sample = { [Name in MainRouteName]: [route: Name, params?: Partial<RouteParams[Name]>] }[MainRouteName];

const conversation = { itemId: 7, conversationId: 'conv_private_7_12', isTeam: false };
const LONG = 'Working safely at height: ladders, scaffolds and mobile platforms for site supervisors';
const tools = { enableSearch: true, enableFilter: true, placeholderText: 'Search people' };
const leave = { icon: 'Exit-Icon', buttonTitle: 'Leave' };

const SAMPLES: Record<string, Sample[]> = {
  'A title: usual, large, centred, long': [
    ['MyWalletView'],
    ['ApprovalModuleList'],
    ['ChangeBatchView'],
    ['CertificateView', { title: LONG }],
    ['UserSelectionList', { title: LONG }],
  ],
  'With buttons': [
    ['CalendarView'],
    ['ModuleDetailsView', { fetchingBuzzOptionsForShare: true }],
    ['ClassroomModuleView', { moduleData: { name: LONG }, showBarcodeScanner: true }],
    ['ArtifactView', { enableRating: true }],
    ['EnrollReporteesToModule'],
    ['MyProfileView', { mode: MyProfileMode.UPDATE }],
    ['AddTeamView'],
    ['AddTeamView', { isInEditMode: true }],
    ['CreateCertificateView', { showSpinner: true }],
  ],
  'Without a way back': [['NotificationView'], ['CreateBuzzView']],
  'Chat, and over the content': [
    ['ChatWindow', { conversation: { ...conversation, name: 'Mateo Alvarez' }, status: 'Online' }],
    ['ChatWindow', { conversation: { ...conversation, name: LONG, isTeam: true } }],
    [
      'ChatAttachmentView',
      { userDetails: { name: 'Asha Rao' }, messageItem: { sentOn: '2026-03-10T14:05' } },
    ],
    ['AttachmentView'],
  ],
  Searchable: [
    ['TeamView', { title: LONG, ...tools, iconWithLabel: leave }],
    ['JourneyTabView', { title: 'Journeys', showBetaTag: true, enableSearch: true }],
    [
      'MyPeopleAnalyticsView',
      { title: LONG, ...tools, canShowViewAs: true, canShowDownloadIcon: true, canShowSortIcon: true },
    ],
  ],
};

const nowhere: Navigator = { dispatch() {}, getState: () => undefined, getParent: () => undefined };
const noInsets = { top: 0, bottom: 0, left: 0, right: 0 };

export function HeadersGallery() {
  return (
    <SafeAreaInsetsContext value={noInsets}>
      {Object.entries(SAMPLES).map(([title, samples]) => (
        <Specimen key={title} title={title} layout="bleed">
          {samples.map(([route, params = {}], index) => (
            <View key={index}>
              {rowOf(route).header?.({ params, navigation: nowhere, hasScreenBelow: true })}
            </View>
          ))}
        </Specimen>
      ))}
    </SafeAreaInsetsContext>
  );
}
