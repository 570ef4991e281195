import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';

import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import type { Navigator } from '@/core/navigateTo';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import { SORT_ORDER_TYPES } from '@/models/codes/sortKeys';
import { DeviceUtils } from '@/platform/device/DeviceUtils';

import { certificateColumns } from './certificateColumns';
import { MyCertificatesListView } from './MyCertificatesListView';
import type { CertificateSortKey, UserCertificate } from './UserCertificate';
import { useCertificates } from './useCertificates';

/** Behind the widget's "View All". */
export function AllCertificatesView({ navigation }: { navigation: Navigator }) {
  const list = useRef<FlashListRef<UserCertificate>>(null);
  const { sort, sortBy, ...fetched } = useCertificates();
  const { certificates = [] } = fetched.data ?? {};

  return (
    <>
      <DataFetchAndDisplayPattern
        {...fetched}
        onRetry={fetched.restart}
        showFetchingMessage={() => (
          <WidgetPlaceholder
            widgetKey={DashboardWidgetKeys.MY_CERTIFICATES}
            horizontal={false}
            numberOfColumns={certificateColumns()}
            numberOfItems={DeviceUtils.isTablet() ? 16 : 8}
          />
        )}
        showData={() =>
          certificates.length ? (
            <MyCertificatesListView
              ref={list}
              certificates={certificates}
              navigation={navigation}
              onRefresh={fetched.reload}
            />
          ) : (
            <EmptyView isSVG />
          )
        }
      />
      <SortFilterBar
        isShown={certificates.length > 0}
        sort={{
          options: sortOptions(),
          sortBy: sort.key,
          orderBy: sort.order,
          onSelect: (key, order = sort.order) => {
            sortBy({ key, order });
            list.current?.scrollToOffset({ offset: 0, animated: false });
          },
        }}
      />
    </>
  );
}

function sortOptions() {
  const { issuedBy, issuedDate, expiryDate, alphabeticalOrder } = texts().filter;
  const option = (key: CertificateSortKey, display: string) => ({
    key,
    display,
    order: SORT_ORDER_TYPES.ASCENDING,
  });
  return [
    option('issuingAuthority', issuedBy),
    option('issuedOn', issuedDate),
    option('validUntil', expiryDate),
    option('courseAccreditationName', alphabeticalOrder),
  ];
}
