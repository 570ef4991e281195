import type { Clock } from './Clock';
import { Layout } from './Layout';
import { flatten, NativeView, type Props } from './NativeView';
import { SpokenNames } from './SpokenNames';

/** What a kind of native view does by itself. */
export interface ViewBehaviour {
  /** It has appeared, or its props have changed from `before`. */
  onProps?(view: NativeView, before: Props | undefined): void;
  onCommand?(view: NativeView, command: string, args: unknown[]): void;
}

/** An alert of the system, which is no view of the app. */
export interface SystemAlert {
  texts: string[];
  buttons: { text: string; press(): void }[];
}

type Report = (...numbers: number[]) => void;

/** The views that the real renderer builds, their places, and their events. */
export class Screen {
  views: NativeView[] = [];
  alerts: SystemAlert[] = [];
  /** By the view's type. */
  readonly behaviours: Record<string, ViewBehaviour> = {};
  readonly spokenNames = new SpokenNames();
  /** The tags of modals that are open and have no window. */
  readonly closedWindows = new Set<number>();

  private readonly yoga: Layout;
  private laidOut?: NativeView[];
  private isReportDue = false;
  private readonly reportedBoxes = new Map<number, string>();
  private readonly reportedProps = new Map<number, Props>();
  private responder?: NativeView;
  private dispatch?: (fiber: unknown, type: string, event: object) => void;

  constructor(
    private readonly clock: Clock,
    isRTL: boolean,
  ) {
    this.yoga = new Layout(isRTL);
  }

  get layout() {
    if (this.laidOut !== this.views) this.yoga.update(this.views);
    this.laidOut = this.views;
    return this.yoga;
  }

  /** An event by its native name: "topChange". */
  send(view: NativeView, type: string, event: object = {}) {
    this.dispatch?.(view.fiber, type, { target: view.tag, ...event });
  }

  /** False when nothing takes the touch. */
  tap(view: NativeView) {
    return this.touch(view)();
  }

  /** Puts a finger on the view. Returns what lifts it, and says whether anything had taken the touch. */
  touch(view: NativeView) {
    const end = this.putFingerOn(view);
    const isTaken = this.responder !== undefined;
    return () => {
      end('topTouchEnd');
      return isTaken;
    };
  }

  /** Who takes a touch of the view. The finger slips off again, and presses nothing. */
  takerOf(view: NativeView) {
    const end = this.putFingerOn(view);
    const taker = this.responder;
    end('topTouchCancel');
    return taker;
  }

  free = () => this.yoga.free();

  readonly measuring = {
    measure: (view: NativeView, report: Report) => {
      const { x, y, width, height } = this.layout.boxOf(view);
      const onScreen = this.layout.screenBoxOf(view);
      report(x, y, width, height, onScreen.x, onScreen.y);
    },
    measureInWindow: (view: NativeView, report: Report) => report(...this.rectangleOf(view)),
    measureLayout: (view: NativeView, within: NativeView, _fail: unknown, report: Report) => {
      const [x, y, width, height] = this.rectangleOf(view);
      const [left, top] = this.rectangleOf(within);
      report(x - left, y - top, width, height);
    },
    getBoundingClientRect: (view: NativeView) => this.rectangleOf(view),
  };

  /** What the renderer calls. */
  readonly manager = {
    ...this.measuring,
    createNode: (tag: number, type: string, _root: number, props: Props, fiber: NativeView['fiber']) =>
      new NativeView(tag, type, { ...props }, fiber),
    cloneNodeWithNewChildren: (view: NativeView) => view.copy(undefined, []),
    cloneNodeWithNewProps: (view: NativeView, props: Props) => view.copy(props, view.children),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, props: Props) => view.copy(props, []),
    createChildSet: () => [],
    appendChild: (parent: NativeView, child: NativeView) => parent.children.push(child),
    appendChildToSet: (set: NativeView[], child: NativeView) => set.push(child),
    registerEventHandler: (dispatch: Screen['dispatch']) => (this.dispatch = dispatch),
    setIsJSResponder: (view: NativeView, isResponder: boolean) => isResponder && (this.responder = view),
    dispatchCommand: (view: NativeView, command: string, args: unknown[]) =>
      this.clock.after(0, () => this.behaviours[view.type]?.onCommand?.(view, command, args)),
    completeRoot: (_root: number, views: NativeView[]) => {
      this.views = views;
      if (!this.isReportDue) this.clock.after(0, () => this.reportChanges());
      this.isReportDue = true;
    },
  };

  private putFingerOn(view: NativeView) {
    const { x, y } = this.layout.screenBoxOf(view);
    const touch = { identifier: 0, target: view.tag, pageX: x, pageY: y, timestamp: this.clock.now };
    this.responder = undefined;
    this.send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    return (type: 'topTouchEnd' | 'topTouchCancel') =>
      this.send(view, type, { ...touch, touches: [], changedTouches: [touch] });
  }

  private rectangleOf(view: NativeView) {
    const { x, y, width, height } = this.layout.screenBoxOf(view);
    return [x, y, width, height] as const;
  }

  private reportChanges() {
    this.isReportDue = false;
    const { layout } = this;
    const views = flatten(this.views);
    // All are measured first: a listener may draw anew.
    const boxes = views
      .filter(({ props }) => props.onLayout)
      .map((view) => [view, layout.boxOf(view)] as const);

    for (const [view, box] of boxes) {
      if (this.reportedBoxes.get(view.tag) === JSON.stringify(box)) continue;
      this.reportedBoxes.set(view.tag, JSON.stringify(box));
      this.send(view, 'topLayout', { layout: box });
    }
    for (const view of views) {
      const before = this.reportedProps.get(view.tag);
      this.reportedProps.set(view.tag, view.props);
      if (before === view.props) continue;
      this.spokenNames.update(view);
      this.behaviours[view.type]?.onProps?.(view, before);
    }
  }
}
