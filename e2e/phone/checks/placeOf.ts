import type { NativeView } from '../device/NativeView';

const LONGEST_PATH = 6;
const SAYS_NOTHING =
  /^(View|Text(Impl)?|Pressable|PressArea|Wrapper|SceneView|StaticContainer|EnsureSingleNavigator|ScrollView\w*|Animated.*|\w*(Context|Provider))$/;

/** The components and test ids around a view, from the outside in: "TodoCard › #due-date › AppText". */
export function placeOf(view: NativeView) {
  const path = new Set<string>();
  for (
    let fiber: NativeView['fiber'] | null = view.fiber;
    fiber && path.size < LONGEST_PATH;
    fiber = fiber.return
  ) {
    const testID = fiber.stateNode?.canonical?.currentProps.testID;
    const name = typeof fiber.type === 'function' ? fiber.type.name : undefined;
    if (testID) path.add(`#${testID}`);
    else if (name && !SAYS_NOTHING.test(name.replace(/_withRef$/, ''))) path.add(name);
  }
  return [...path].reverse().join(' › ');
}
