export interface ModulesRun {
  /** In the order in which they were first used. */
  ids: number[];
  /** When the bundle's first line ran. */
  begunAt: number;
}
export type Watched = Window & { modulesRun: ModulesRun };

/** Runs in the page before its scripts. The bundle declares each module through `__d`, and runs it when it is first used. */
export function noteModules() {
  type Factory = (...values: unknown[]) => void;
  type Define = (factory: Factory, id: number, ...rest: unknown[]) => void;
  const modulesRun: ModulesRun = { ids: [], begunAt: 0 };
  Object.assign(window, { modulesRun });

  let define: Define;
  const notingDefine: Define = (factory, id, ...rest) =>
    define(
      (...values) => {
        modulesRun.ids.push(id);
        factory(...values);
      },
      id,
      ...rest,
    );
  Object.defineProperty(window, '__d', {
    get: () => notingDefine,
    set(given) {
      define = given;
      modulesRun.begunAt = performance.now();
    },
  });
}
