/*
 * Checks when root controllers are created, started, updated and disposed, with two small
 * notifiers in place of real controllers. Tables of rows are built per test over a fresh service
 * locator, so no state passes between tests. Whether `Session` has started shows in its player's
 * name.
 */
import { expect, test, vi } from "vitest";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { takeErrors } from "~tests/reportedErrors";
import { RootControllers, type RootRow, row } from "./RootControllers";
import { ServiceLocator } from "./ServiceLocator";

class Session extends ChangeNotifier {
  player = "nobody";

  start() {
    this.become("Anna");
  }

  become(player: string) {
    this.player = player;
    this.notify();
  }
}

class Greeting extends ChangeNotifier {
  text = "";
}

/**
 * The factories make a new object at each lookup, so getting the same one twice from `find` shows
 * that the table keeps it.
 */
function rootsOf(...table: RootRow[]) {
  const services = new ServiceLocator();
  services.registerFactory(Session, () => new Session());
  services.registerFactory(Greeting, () => new Greeting());
  return new RootControllers(table, services);
}

const greeting = row<Greeting>({
  type: Greeting,
  when: "eager",
  follows: [Session],
  // Runs once when the row starts and again after each change of the session. `find` creates and
  // starts the session if it isn't living yet.
  update: (greeting, find) => {
    greeting.text = `Hello ${find(Session).player}`;
  },
});

test("a lazy controller is created when first read, and starts after the render", async () => {
  const roots = rootsOf(row({ type: Session, when: "lazy" }));
  const session = roots.find(Session);
  // Reading only queues the start as a microtask, so the name is still the initial one until the
  // test awaits.
  expect(session.player).toBe("nobody");
  await Promise.resolve();
  expect(session.player).toBe("Anna");
  expect(roots.find(Session)).toBe(session);
});

test("a lazy controller starts once, even if a page needs it at once or another fails", async () => {
  const start = vi.fn();
  // The name tells apart two rows of one type. The assigned `start` is an own property and hides
  // the method of the class.
  const rowOf = (name: string, start: () => void) =>
    row({ type: Session, name, when: "lazy", from: () => Object.assign(new Session(), { start }) });
  const broken = () => {
    throw new Error("broken");
  };
  const roots = rootsOf(rowOf("first", broken), rowOf("second", start));
  roots.find(Session, "first");
  roots.find(Session, "second");
  // Runs ahead of the microtasks that both reads queued. Each entry leaves the map before its
  // start, so those later runs find nothing to do, not even the one that threw.
  roots.startRead();
  expect(start).toHaveBeenCalledOnce();
  expect(takeErrors()).toMatchObject([{ where: "start of Session" }]);
  await Promise.resolve();
  expect(start).toHaveBeenCalledOnce();
});

test("a controller is updated on each change of those that it follows, until the app ends", () => {
  const roots = rootsOf(row({ type: Session, when: "eager" }), greeting);
  roots.startEager();
  // Destructuring copies the string, so `text` keeps the greeting from before the change.
  const { text } = roots.find(Greeting);
  const session = roots.find(Session);
  session.become("Ben");
  expect([text, roots.find(Greeting).text]).toEqual(["Hello Anna", "Hello Ben"]);
  roots.dispose();
  expect(session.isDisposed).toBe(true);
});

test("a controller that fails to start doesn't stop the next ones", () => {
  const session = new Session();
  const roots = rootsOf(
    row<Greeting>({
      type: Greeting,
      when: "eager",
      // Throws while the controller is being created, before any `start`; that is reported under
      // the same label.
      from: () => {
        throw new Error("broken");
      },
    }),
    row({ type: Session, when: "eager", from: () => session }),
  );
  roots.startEager();
  expect(session.player).toBe("Anna");
  expect(takeErrors()).toMatchObject([{ where: "start of Greeting" }]);
});

test("two controllers of one type are found by name; an unknown name is an error", () => {
  // Lazy registration keeps one object per name, so the controller can be compared with the
  // service itself.
  const services = new ServiceLocator();
  services.registerLazy(Session, () => new Session(), "child");
  services.registerLazy(Session, () => new Session(), "parent");
  const roots = new RootControllers(
    [
      row({ type: Session, name: "child", when: "lazy" }),
      row({ type: Session, name: "parent", when: "lazy" }),
    ],
    services,
  );
  expect(roots.find(Session, "child")).not.toBe(roots.find(Session, "parent"));
  expect(roots.find(Session, "child")).toBe(services.get(Session, "child"));
  // Rows match by exact name. Without one, `find` looks for a row whose name is undefined, and
  // neither row has that.
  expect(() => roots.find(Session)).toThrow("Session is not in the table");
  expect(() => services.registerInstance(Session, new Session(), "child")).toThrow("twice");
});
