import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Animated, ScrollView, StyleSheet } from 'react-native';

import { AppText } from '@/components/text/AppText';
import { deviceDirection } from '@test/platform/direction/direction';

import { CustomTopTabBar } from './CustomTopTabBar';
import { SimpleTabView } from './SimpleTabView';

const NAMES = ['Pending', 'Done', 'Missed', 'Overdue', 'Enrolled'];
const tab = (name: string) => screen.getByRole('tab', { name });
const layout = (width: number) => ({ nativeEvent: { layout: { width } } });

function renderBar({
  index = 0,
  count = 3,
  isPrevented = false,
  ...props
}: { index?: number; count?: number; isPrevented?: boolean } & Partial<
  ComponentProps<typeof CustomTopTabBar>
>) {
  const navigation = { emit: jest.fn(() => ({ defaultPrevented: isPrevented })), navigate: jest.fn() };
  render(
    <CustomTopTabBar
      state={{
        index,
        routes: NAMES.slice(0, count).map((name) => ({ key: `${name}-key`, name, params: { count: 2 } })),
      }}
      descriptors={{}}
      navigation={navigation}
      position={new Animated.Value(index)}
      activeTintColor="red"
      inactiveTintColor="grey"
      {...props}
    />,
  );
  return navigation;
}

beforeEach(() => {
  jest.clearAllMocks();
  deviceDirection.current = 'ltr';
});

describe('CustomTopTabBar', () => {
  test('a tab is called by its label, else its title, else its route', () => {
    renderBar({
      index: 1,
      descriptors: {
        'Pending-key': { options: { tabBarLabel: 'Label', title: 'Unused' } },
        'Done-key': { options: { title: 'Title' } },
      },
    });
    expect(screen.getAllByRole('tab')).toEqual(['Label', 'Title', 'Missed'].map(tab));
    expect(tab('Title')).toBeSelected();
  });

  test.each([
    ['Done', { showDropDown: true }, [['Done', { count: 2 }]], 0],
    ['Pending', {}, [], 0],
    ['Pending', { showDropDown: true }, [], 1],
    ['Done', { isPrevented: true }, [], 0],
    ['Done', { isPrevented: true, showDropDown: true }, [], 1],
  ])(
    'pressing %s with %j navigates to %j and opens the drop-down %d times',
    (name, props, calls, dropDowns) => {
      const onPressDropDown = jest.fn();
      const { emit, navigate } = renderBar({ ...props, onPressDropDown });
      fireEvent.press(tab(name));
      expect(emit).toHaveBeenCalledWith({ type: 'tabPress', target: `${name}-key`, canPreventDefault: true });
      expect(navigate.mock.calls).toEqual(calls);
      expect(onPressDropDown).toHaveBeenCalledTimes(dropDowns);
    },
  );

  test('tabs that do not scroll share the width in whole pixels', () => {
    renderBar({});
    fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout(361));
    expect(tab('Done')).toHaveStyle({ width: 120 });
  });

  test('halfway through a swipe two underlines are at half strength', () => {
    renderBar({ position: new Animated.Value(0.5) });
    const underlines = screen.root
      .findAll((node) => typeof node.type === 'string')
      .map((node) => StyleSheet.flatten(node.props.style))
      .filter((style) => style?.height === 4);
    expect(underlines.map((style) => style.opacity)).toEqual([0.5, 0.5, 0]);
  });

  test.each([
    ['by the scroll width for each tab', 'ltr', { index: 2, scrollWidth: 100 }, 200],
    ['further, where the focused tab would stay hidden', 'ltr', { index: 3 }, 192],
    ['less, where it would pass the focused tab', 'ltr', { index: 1, scrollWidth: 200 }, 98],
    ['from the other end in right-to-left languages', 'rtl', { index: 2, scrollWidth: 100 }, 90],
  ] as const)('the strip scrolls %s', (_, direction, props, x) => {
    deviceDirection.current = direction;
    renderBar({ ...props, count: 5, scrollEnabled: true });
    const strip = screen.UNSAFE_getByType(ScrollView);
    for (const each of screen.getAllByRole('tab')) fireEvent(each, 'layout', layout(130));
    fireEvent(strip, 'contentSizeChange', 650);
    fireEvent(strip, 'layout', layout(360));
    expect(strip.instance.scrollTo).toHaveBeenLastCalledWith({ x, animated: true });
  });
});

describe('SimpleTabView', () => {
  function Page({ name }: { name: string }) {
    const [firstName] = useState(name);
    return <AppText>{`Page of ${firstName}`}</AppText>;
  }
  const tabs = [
    { index: 0, text: 'Info', toRender: <Page name="Info" /> },
    { index: 2, text: 'Explore', toRender: <Page name="Explore" /> },
  ];
  const page = () => screen.getByText(/^Page/);

  test("a press shows that tab's content alone, with a state of its own, and reports its index", () => {
    const onChange = jest.fn();
    render(<SimpleTabView tabs={tabs} onChange={onChange} />);
    expect(page()).toHaveTextContent('Page of Info');
    fireEvent.press(tab('Explore'));
    expect(page()).toHaveTextContent('Page of Explore');
    expect(onChange.mock.calls).toEqual([[2]]);
  });

  test('the owner can send the learner to the explore tab, who stays there and can leave again', () => {
    const onChange = jest.fn();
    render(<SimpleTabView tabs={tabs} onChange={onChange} />);
    screen.rerender(<SimpleTabView tabs={tabs} onChange={onChange} navigateToExplore />);
    screen.rerender(<SimpleTabView tabs={tabs} onChange={onChange} />);
    expect(page()).toHaveTextContent('Page of Explore');
    fireEvent.press(tab('Info'));
    expect(page()).toHaveTextContent('Page of Info');
    expect(onChange.mock.calls).toEqual([[2], [0]]);
  });
});
