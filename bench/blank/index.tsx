// The least that the toolkit can show: what the app's start is compared with.
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

registerRootComponent(() => <Text testID="blank">Blank</Text>);
