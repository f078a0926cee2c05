import { reportError } from "@/core/diagnostics/reportError";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { ControllerSource, TypeOf } from "@/core/state/ControllerSource";
import type { Disposer } from "@/core/state/Disposer";
import type { ServiceLocator } from "./ServiceLocator";

type RootController = ChangeNotifier & { start?(): void };

/** One row of the table of root controllers. */
export interface RootRow<C extends RootController = RootController> {
  readonly type: TypeOf<C>;
  readonly name?: string;
  /** Eager ones start with the app, in the table's order; lazy ones when a screen first reads them. */
  readonly when: "eager" | "lazy";
  /** Creates the controller. Default: the service registered under its type and name. */
  readonly from?: (services: ServiceLocator) => C;
  /** Other root controllers: `update` also runs after each of their changes. */
  readonly follows?: readonly TypeOf<ChangeNotifier>[];
  readonly update?: (controller: C, find: ControllerSource["find"]) => void;
}

/**
 * Declares a controller in the table. `from` and `update` are checked against the controller's own type.
 */
export const row = <C extends RootController>(row: RootRow<C>) => row as unknown as RootRow;

/** The controllers that live as long as the app, created from their table. */
export class RootControllers implements ControllerSource {
  private readonly living = new Map<RootRow, RootController>();
  private readonly links: Disposer[] = [];
  /** Lazy controllers that were read, but haven't started yet. */
  private readonly unstarted = new Map<RootRow, RootController>();
  private readonly rowsOfType = new Map<unknown, RootRow[]>();

  constructor(
    private readonly table: readonly RootRow[],
    private readonly services: ServiceLocator,
  ) {
    for (const row of table) {
      this.rowsOfType.set(row.type, [...(this.rowsOfType.get(row.type) ?? []), row]);
    }
  }

  /** Starts the eager controllers. If one fails, the others start all the same. */
  startEager() {
    for (const row of this.table.filter(({ when }) => when === "eager")) {
      try {
        this.read(row);
      } catch (error) {
        reportError(error, `start of ${row.type.name}`);
      }
    }
  }

  readonly find = <C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C => {
    const row = this.rowsOfType.get(type)?.find((row) => row.name === name);
    if (!row) throw new Error(`${type.name} is not in the table of root controllers.`);
    return this.read(row) as unknown as C;
  };

  readonly create = <C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C =>
    this.services.get(type, name);

  readonly startRead = () => {
    // Starting a controller may read others for the first time. That adds them to the map, and the loop
    // reaches them, too.
    for (const [row, controller] of this.unstarted) {
      this.unstarted.delete(row);
      try {
        this.begin(row, controller);
      } catch (error) {
        reportError(error, `start of ${row.type.name}`);
      }
    }
  };

  dispose() {
    for (const unlink of this.links) unlink();
    for (const controller of this.living.values()) controller.dispose();
    this.living.clear();
  }

  private read(row: RootRow): RootController {
    const living = this.living.get(row);
    if (living) return living;

    const controller = row.from?.(this.services) ?? this.services.get(row.type, row.name);
    this.living.set(row, controller);
    if (row.when === "eager") this.begin(row, controller);
    else {
      // The first read may happen during a render, when no state may change.
      this.unstarted.set(row, controller);
      queueMicrotask(this.startRead);
    }
    return controller;
  }

  private begin(row: RootRow, controller: RootController) {
    if (controller.isDisposed) return;
    controller.start?.();
    this.follow(row, controller);
  }

  private follow(row: RootRow, controller: RootController) {
    const { update } = row;
    if (!update) return;
    const pass = () => update(controller, this.find);
    for (const type of row.follows ?? []) this.links.push(this.find(type).addListener(pass));
    pass();
  }
}
