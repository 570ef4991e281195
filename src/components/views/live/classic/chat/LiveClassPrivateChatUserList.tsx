import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppSearchBar } from '@/components/search/AppSearchBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { holdsText } from '@/core/base/holdsText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { ChatPartner, LiveClassPrivateChatUserListProps } from '../LiveClassParts';
import { LiveClassChatUserRow } from './LiveClassChatUserRow';
import { useArrival } from './useArrival';

/** Whom the learner can write to: technical support while somebody of it is there, else the instructor. */
export function LiveClassPrivateChatUserList({
  userName,
  teacherChat,
  techSupports,
  onUserSelect,
}: LiveClassPrivateChatUserListProps) {
  const loadingState = useArrival();
  const [search, setSearch] = useState('');
  const { searchUser, admin, instructor, emptyView, fetchingView } = texts().chat;
  const hasSupport = techSupports.length > 0;
  const partners = hasSupport ? techSupports : teacherChat ? [teacherChat] : [];
  const found = partners.filter((partner) => isNamed(partner, search));

  return (
    <DataFetchAndDisplayPattern
      loadingState={loadingState}
      showFetchingMessage={() => <AppLoader text={fetchingView.fetchUserList} />}
      showData={() => (
        <ScrollView
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={CommonStyles.readingColumn}
        >
          <View style={styles.search}>
            <AppSearchBar value="" placeholderText={searchUser} minLength={0} onChangeText={setSearch} />
          </View>
          {found.length > 0 ? (
            <AppText role="heading" type={TextType.SBOLD} style={styles.title}>
              {hasSupport ? admin : instructor}
            </AppText>
          ) : (
            <EmptyView
              isSVG
              icon={IllustrationNames.usersEmptyVIEW}
              text={emptyView.noUsersFoundText}
              ctrStyle={styles.empty}
            />
          )}
          {found.map((partner) => (
            <LiveClassChatUserRow
              key={partner.userName}
              partner={partner}
              onPress={() => onUserSelect(partner, `${userName},${partner.userName}`)}
            />
          ))}
        </ScrollView>
      )}
    />
  );
}

const isNamed = ({ displayName }: ChatPartner, search: string) => holdsText(displayName, search.trim());

const styles = AppStyleSheet.create({
  search: { padding: 16 },
  title: { paddingVertical: 8, paddingHorizontal: 16, color: CurrentTheme.Theme.NEUTRALCOLOR },
  empty: { paddingVertical: 32, backgroundColor: CurrentTheme.Theme.WHITE },
});
