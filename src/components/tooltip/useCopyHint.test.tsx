import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, screen, waitFor } from '@testing-library/react-native';

import { ModalBox } from '@/components/dialogs/ModalBox';
import { ComesUnasked } from '@/components/dialogs/openModals';
import { AppText } from '@/components/text/AppText';

import { useCopyHint } from './useCopyHint';

const Stack = createStackNavigator();

function List() {
  return <AppText>{useCopyHint('anyHint').isDue ? 'due' : 'not yet'}</AppText>;
}

const home = (isPopUpOpen: boolean) => (
  <>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={List} />
      </Stack.Navigator>
    </NavigationContainer>
    <ComesUnasked value>
      <ModalBox isOpen={isPopUpOpen}>
        <AppText>The first hint</AppText>
      </ModalBox>
    </ComesUnasked>
  </>
);

test('a hint waits until a pop-up that came by itself is gone', async () => {
  await render(home(false));
  await screen.findByText('due');
  await screen.rerender(home(true));
  await screen.findByText('The first hint');
  expect(screen.getByText('not yet', { includeHiddenElements: true })).toBeTruthy();
  await screen.rerender(home(false));
  await waitFor(() => expect(screen.getByText('due')).toBeTruthy());
});
