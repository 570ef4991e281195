import { useState } from 'react';
import { View } from 'react-native';

import { ModalBox } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { SimpleTabView } from '@/components/tabs/SimpleTabView';
import { texts } from '@/language/texts';
import { HeaderBackButton, HeaderToneContext } from '@/navigation/headers/HeaderButton';

import { choosePartner, publicMessagesOf, roomOf, sayPrivately, sayPublicly } from './channel/chatRooms';
import type { ClassState } from './channel/ClassState';
import type { LiveClass } from './channel/LiveClass';
import { ChatDraftsContext } from './chat/chatDrafts';
import { LiveClassPrivateChatUserList } from './chat/LiveClassPrivateChatUserList';
import { LiveClassPrivateChatWindow } from './chat/LiveClassPrivateChatWindow';
import { LiveClassPublicChatView } from './chat/LiveClassPublicChatView';

interface Props {
  liveClass: LiveClass;
  state: ClassState;
  userName: string;
}

/** The class's chat over the whole screen, and the conversation with one person in its place. */
export function ChatSheets({ liveClass, state, userName }: Props) {
  const { openChat, privateRoomId = '' } = state;
  const { publicChat, privateChat } = texts().chat;
  const [drafts] = useState(() => new Map<string, string>());
  const room = roomOf(state, privateRoomId);
  const title = room.title || (state.chatUser?.displayName ?? '');

  // A sheet also closes because the other one opens.
  const close = (sheet: ClassState['openChat']) => () => {
    if (liveClass.getState().openChat === sheet) liveClass.change({ openChat: 'none' });
  };

  const tabs = [
    {
      index: 0,
      text: publicChat,
      toRender: (
        <LiveClassPublicChatView
          chatListMessage={publicMessagesOf(state)}
          isChatBlocked={state.isPublicChatBlocked}
          onMessageSend={(text) =>
            liveClass.act((before, member) => sayPublicly(before, member, text, Date.now()))
          }
        />
      ),
    },
    {
      index: 1,
      text: privateChat,
      toRender: (
        <LiveClassPrivateChatUserList
          userName={userName}
          teacherChat={state.teacherChat}
          techSupports={state.techSupports}
          onUserSelect={(partner, roomId) =>
            liveClass.act((before) => ({ state: choosePartner(before, partner, roomId) }))
          }
        />
      ),
    },
  ];

  return (
    <ChatDraftsContext value={drafts}>
      <ModalBox
        position="fullScreen"
        isOpen={openChat === 'list'}
        onClosed={close('list')}
        accessibilityLabel={publicChat}
      >
        <HeaderToneContext value="light">
          <View style={CommonStyles.flexRow}>
            <HeaderBackButton onPress={close('list')} />
          </View>
        </HeaderToneContext>
        <SimpleTabView tabs={tabs} />
      </ModalBox>
      <ModalBox
        position="fullScreen"
        isOpen={openChat === 'private'}
        style={styles.window}
        onClosed={close('private')}
        accessibilityLabel={title}
      >
        {/* Another person's message changes the room: what is half written must not go to them. */}
        <LiveClassPrivateChatWindow
          key={privateRoomId}
          roomId={privateRoomId}
          title={title}
          chatMessages={room.messages}
          sendMessage={(text) =>
            liveClass.act((before, member) => sayPrivately(before, member, text, Date.now()))
          }
          close={close('private')}
        />
      </ModalBox>
    </ChatDraftsContext>
  );
}

const styles = AppStyleSheet.create({
  // Its header reaches under the status bar.
  window: { paddingTop: 0 },
});
