/*
 * Renders drawings through the canvas, the illustration renderer and `SvgImage`, then reads the
 * props that reach the SVG elements. Some tests run over the keys that have a drawing, so a new
 * one is covered as soon as it is registered. Others pass a small made-up drawing to `rootOf`, to
 * check size, view box and style apart from real art. The theme is state shared between tests,
 * which is why it is set back after each.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import Svg, { LinearGradient, Path } from 'react-native-svg';

import { SvgImage } from '@/components/images/SvgImage';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import type { Drawing } from './Drawing';
import { DrawingCanvas, type DrawingCanvasProps } from './DrawingCanvas';
import { keysWithDrawings } from './findDrawing';
import { contactSheets } from './gallery/contactSheets';
import { IllustrationRenderer } from './IllustrationRenderer';

/**
 * Fills come in painting order, which the tests that compare whole lists rely on. It throws when
 * nothing on screen is a `Path`.
 */
const fills = () => screen.UNSAFE_getAllByType(Path).map((path) => path.props.fill as string);

afterEach(() => CurrentTheme.ThemeName(undefined));

test.each(keysWithDrawings())('%s draws, and all its numbers are numbers', (source) => {
  render(<IllustrationRenderer source={source} width={60} height={60} />);
  // The query form gives an empty list for a drawing made without paths, where the get form would
  // throw.
  const outlines = screen.UNSAFE_queryAllByType(Path).map((path) => path.props.d as string);
  // Only path commands, digits and separators may follow the opening M. A failed calculation shows
  // up as NaN or undefined, whose letters are not in the set; a number in exponent form, such as
  // 1e-7, is refused too.
  for (const outline of outlines) expect(outline).toMatch(/^M[\d\s.,MLHVCSQTAZ-]+$/i);
});

test.each<[IllustrationKey | undefined, number[]]>([
  ['pug', [40, 30]],
  ['bellSvg', [176, 167]],
  ['ojtCompletedSmall', [160, 160]],
  [undefined, [20, 20]],
])('%s, asked for at 40 by 30, is drawn at %j', (source, size) => {
  // The first drawing takes the 40 by 30 it is given, while the others keep a size of their own.
  // The undefined source stands for the default drawing, at 20 by 20.
  render(<IllustrationRenderer source={source} width={40} height={30} />);
  const { width, height } = screen.UNSAFE_getByType(Svg).props;
  expect([width, height]).toEqual(size);
});

test('every drawing is on a contact sheet', () => {
  const shown = Object.values(contactSheets).flatMap((sheet) => sheet.map(({ source }) => source));
  expect(keysWithDrawings().filter((key) => !shown.includes(key))).toEqual([]);
});

/**
 * Fills in a fitted 8 by 6 drawing without shapes, so that a case names just the fields it is
 * about.
 */
function rootOf(drawing: Partial<Drawing>, props: DrawingCanvasProps) {
  render(
    <DrawingCanvas drawing={{ canvas: [8, 6], size: 'fitted', shapes: () => null, ...drawing }} {...props} />,
  );
  return screen.UNSAFE_getByType(Svg).props;
}

test.each<[string, Partial<Drawing>, object]>([
  ['has no effect', {}, {}],
  [
    'counts where the drawing takes it, but for its size',
    { takesStyle: true },
    { marginTop: 10, alignSelf: 'center' },
  ],
  [
    "lies under the drawing's own margins",
    { takesStyle: true, style: { marginTop: 20 } },
    { marginTop: 20, alignSelf: 'center' },
  ],
])("the caller's style %s", (_, drawing, expected) => {
  // The list form checks that styles are flattened. Neither 260 nor 9 may come through in any
  // case, because a size in the style would compete with the root's own width and height.
  const { style } = rootOf(drawing, {
    style: [
      { marginTop: 10, width: 260 },
      { alignSelf: 'center', height: 9 },
    ],
  });
  expect(style).toEqual([{ flexShrink: 0, ...expected }]);
});

test.each<[Partial<Drawing>, DrawingCanvasProps, unknown[]]>([
  [{}, {}, [0, 0, '0 0 8 6']],
  [{ defaultSize: [12, 12] }, {}, [12, 12, '0 0 8 6']],
  [{ defaultSize: [12, 12] }, { width: 4, height: 4 }, [4, 4, '0 0 8 6']],
  [{ size: 'unscaled' }, { width: 40, height: 30 }, [40, 30, undefined]],
])('a drawing with %j, asked for with %j, has the size and view box %j', (drawing, props, expected) => {
  // Without a size or a default the result is 0 by 0. The unscaled case has no view box, so its
  // shapes keep their own units instead of growing to 40 by 30.
  const { width, height, viewBox } = rootOf(drawing, props);
  expect([width, height, viewBox]).toEqual(expected);
});

test.each([null, 'audioSeekBar', 'pugVIEW', 'checkBoxCircleFilled'])(
  '%s leaves the container empty',
  (source) => {
    // The cast lets through keys that the type forbids. The container must still keep its style,
    // so that the layout around a missing drawing holds.
    render(<SvgImage source={source as IllustrationKey} testID="box" containerStyle={{ width: 12 }} />);
    expect(screen.getByTestId('box')).toBeEmptyElement();
    expect(screen.getByTestId('box')).toHaveStyle({ width: 12 });
  },
);

test("the caller's tint reaches a drawing that takes one, and is the text colour by default", () => {
  const drawing: Drawing = {
    canvas: [1, 1],
    size: 'fixed',
    shapes: ({ fill }) => <Path d="M0 0h1" fill={fill} />,
  };
  render(
    <>
      <DrawingCanvas drawing={drawing} />
      <DrawingCanvas drawing={drawing} fill="red" />
    </>,
  );
  expect(fills()).toEqual([CurrentTheme.Theme.TEXTCOLORFIVE, 'red']);
});

test('the sign-in wave takes the colours of the edition', () => {
  CurrentTheme.ThemeName('Hodalex');
  render(<IllustrationRenderer source="loginCurve" width="100%" height={124} />);
  // The darker colour comes first because it is painted first, beneath the other.
  expect(fills()).toEqual([CurrentTheme.Theme.PRIMARYCOLORDARK, CurrentTheme.Theme.PRIMARYCOLOR]);
});

test('two drawings on one screen each use their own gradient', () => {
  render(
    <>
      <IllustrationRenderer source="PondrelIcon" />
      <IllustrationRenderer source="PondrelIcon" />
    </>,
  );
  // Both copies give their gradient the same name, so different ids can only come from the prefix
  // that each canvas adds. The fills must point at those same ids, or a shape would lose its
  // gradient.
  const ids = screen.UNSAFE_getAllByType(LinearGradient).map((gradient) => gradient.props.id as string);
  expect(new Set(ids).size).toBe(2);
  expect(fills()).toEqual(expect.arrayContaining(ids.map((id) => `url(#${id})`)));
});

test('with a press handler a drawing is a button', () => {
  const onPress = jest.fn();
  render(
    <SvgImage source="enabledCc" width={28} height={24} accessibilityLabel="Captions" onPress={onPress} />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Captions' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([true, false])('a tick box says whether it is ticked: %s', (checked) => {
  // No source is given, so this also covers the default drawing as a tick box. A false `checked`
  // must still give the checkbox role; only undefined leaves it out.
  render(<SvgImage accessibilityLabel="Fire safety" checked={checked} onPress={jest.fn()} />);
  expect(screen.getByRole('checkbox', { name: 'Fire safety', checked })).toBeOnTheScreen();
});
