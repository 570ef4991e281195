import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { widgetProps } from '@test/widgetProps';
import { act, render, screen } from '@testing-library/react-native';

import { AppText } from '@/components/text/AppText';
import { fireRefreshSet } from '@/core/refreshSets';
import { type DeclaredPieces, fillSlots } from '@/navigation/slots';

import { ContinueLearningWidget } from './ContinueLearningWidget';

const Names = ({ modules }: DeclaredPieces['ExploreModuleListing']) =>
  modules.map(({ name }) => <AppText key={name}>{name}</AppText>);

fillSlots([{ pieces: { ExploreModuleListing: () => Names } }]);

test('what the learner has just begun to read is there at once, and gone when it is finished', async () => {
  const begun: object[] = [];
  stubServer({ 'artifacts/inprogress': () => ({ results: begun }) });
  signIn();
  render(<ContinueLearningWidget {...widgetProps('continueLearning').props} />);
  await act(async () => {});
  expect(screen.toJSON()).toBeNull();

  begun.push({ id: 'a', title: 'An Apology in Four Parts' });
  await act(async () => fireRefreshSet('artifactUsed'));
  expect(await screen.findByText('An Apology in Four Parts')).toBeVisible();

  begun.pop();
  await act(async () => fireRefreshSet('artifactUsed'));
  await act(async () => {});
  expect(screen.toJSON()).toBeNull();
});
