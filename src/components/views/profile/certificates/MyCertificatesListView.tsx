import type { FlashListRef } from '@shopify/flash-list';
import { type Ref, useCallback } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { Navigator } from '@/core/navigateTo';

import { CertificateCard } from './CertificateCard';
import { certificateColumns } from './certificateColumns';
import type { UserCertificate } from './UserCertificate';

interface Props {
  ref: Ref<FlashListRef<UserCertificate>>;
  certificates: UserCertificate[];
  navigation: Navigator;
  onRefresh: () => unknown;
}

/** All certificates, in a grid. */
export function MyCertificatesListView({ ref, certificates, navigation, onRefresh }: Props) {
  const renderCard = useCallback(
    (certificate: UserCertificate, index: number) => (
      <CertificateCard certificate={certificate} index={index} navigation={navigation} />
    ),
    [navigation],
  );
  return (
    <PagedList
      ref={ref}
      data={certificates}
      numColumns={certificateColumns()}
      renderItem={renderCard}
      onRefresh={onRefresh}
      contentContainerStyle={styles.grid}
    />
  );
}

const styles = AppStyleSheet.create({ grid: { ...outlines.list, paddingTop: 8, paddingBottom: 60 } });
