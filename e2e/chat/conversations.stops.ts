import type { Stop } from '../stops/Stop';

const chats = { route: 'ChatTabTrigger' } as const;
const chatWith = (name: string) => ({ ...chats, steps: [{ press: name }] });

export const stops: Stop[] = [
  { name: 'conversations', ...chats, shows: ['Mateo Lindqvist', 'West Region Field Crew'] },
  {
    name: 'no conversations',
    ...chats,
    arrange({ records, orders }) {
      orders.changeEntitlements({ teamsEnabled: false });
      records.chatDatabase.write('acme/users/1001/conversations', null);
    },
    shows: ['There are no Chats - click on the plus to start chatting with your peers'],
  },
  {
    name: 'with a colleague who types',
    ...chatWith('Mateo Lindqvist'),
    arrange: ({ orders }) => void orders.startTyping('mateo', 'asha'),
    shows: ['See you on Thursday!', 'Mateo Lindqvist is typing...', 'Write a message'],
  },
  {
    name: 'photo, video and voice',
    ...chatWith('Kenji Watanabe'),
    steps: [{ press: 'Kenji Watanabe' }, { press: 'Download Video' }, { press: 'Download Audio' }],
    shows: ['Clear as water. Thanks!', 'Play'],
  },
  { name: 'a shared module', ...chatWith('Tara Okafor'), shows: ['Fire Safety Basics'] },
  { name: 'in a team', ...chatWith('West Region Field Crew'), shows: ['Write a message'] },
  {
    name: 'in a team that was disabled',
    route: 'ChatWindow',
    params: {
      conversation: {
        itemId: 207,
        isTeam: true,
        name: 'Monsoon Readiness',
        conversationId: 'conv_team_207',
      },
    },
    shows: ['This Team was disabled.'],
  },
  {
    name: 'what can be done with a message',
    ...chats,
    steps: [{ press: 'Mateo Lindqvist' }, { hold: 'See you on Thursday!' }],
    shows: ['Copy Text', 'Forward Message'],
  },
  {
    name: 'sharing a module in the chat',
    route: 'ModuleDetailsView',
    params: { moduleData: { moduleId: 118 }, isFromNotification: true },
    steps: [{ press: 'Share' }, { press: 'Share on Chat' }],
    shows: ['Next'],
  },
];
