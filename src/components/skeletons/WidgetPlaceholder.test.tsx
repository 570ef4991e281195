import { render, screen } from '@testing-library/react-native';

import { applyDefaultTerms } from '@/language/defaultTerms';

import { CoachingPlaceholder, ModuleCardPlaceholder } from './cardPlaceholders';
import { CompletedModulePlaceholder, ModuleRowPlaceholder } from './rowPlaceholders';
import { WidgetPlaceholder } from './WidgetPlaceholder';

test.each([
  ['todo', { horizontal: true, numberOfColumns: 3 }, ModuleCardPlaceholder, undefined],
  ['todo', {}, ModuleRowPlaceholder, '100%'],
  ['completed', {}, ModuleCardPlaceholder, '50%'],
  ['completedModules', {}, CompletedModulePlaceholder, '100%'],
  ['coaching', {}, CoachingPlaceholder, '50%'],
  [undefined, { numberOfColumns: 4 }, ModuleCardPlaceholder, '25%'],
] as const)(
  'the key %s with %j draws its own items in their columns',
  (widgetKey, layout, Item, columnWidth) => {
    render(<WidgetPlaceholder widgetKey={widgetKey} horizontal={false} numberOfItems={5} {...layout} />);
    const items = screen.UNSAFE_getAllByType(Item);
    expect(items).toHaveLength(5);
    expect(items[0]!.parent).toHaveStyle({ width: columnWidth });
  },
);

test.each([
  ['completed', undefined, 'Completed Modules'],
  ['todo', '', 'My Modules'],
  ['todo', 'This week', 'This week'],
  ['todo', ' ', ''],
  ['buzz', undefined, ''],
])('the header of %s with the title %j reads %j', (widgetKey, title, shown) => {
  applyDefaultTerms();
  render(<WidgetPlaceholder widgetKey={widgetKey} title={title} showHeaderTitle numberOfItems={0} />);
  expect(screen.getByRole('heading').props.children).toBe(shown);
});
