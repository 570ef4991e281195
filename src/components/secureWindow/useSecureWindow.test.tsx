import {
  createNavigationContainerRef,
  NavigationContainer,
  TabRouter,
  createNavigatorFactory,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { secureWindowChanges } from '@test/platform/device/screenCapture';
import { signIn } from '@test/signIn';

import { withSecureWindow } from './withSecureWindow';

/** Keeps all its screens mounted, as tabs do. */
function AllMounted({ children }: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(TabRouter, { children });
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key]?.render())}</NavigationContent>;
}

const Tabs = createNavigatorFactory(AllMounted)();
const Plain = () => null;
const Chat = withSecureWindow(Plain, 'ChatWindow');
const Search = withSecureWindow(Plain, 'SearchView');

test.each([
  ['only search is unlocked', { unlocked: ['SearchView'] }, [true, false, true]],
  ['only search is locked', { locked: ['SearchView'] }, [false, true, false]],
  ['no screen is named', { locked: [] }, []],
])('when %s, only gaining focus changes the protection', (_case, listForScreenshots, changes) => {
  secureWindowChanges.length = 0;
  signIn({ appEntitlements: { listForScreenshots } });
  const container = createNavigationContainerRef<Record<string, undefined>>();
  render(
    <NavigationContainer ref={container}>
      <Tabs.Navigator>
        <Tabs.Screen name="Chat" component={Chat} />
        <Tabs.Screen name="Search" component={Search} />
        <Tabs.Screen name="Other" component={Plain} />
      </Tabs.Navigator>
    </NavigationContainer>,
  );

  for (const name of ['Search', 'Other', 'Chat']) act(() => container.navigate(name));
  expect(secureWindowChanges).toEqual(changes);
});
