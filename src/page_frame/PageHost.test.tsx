/*
 * Renders `PageHost` as a main tab, with a fake route for its page. The first two tests make the
 * page fail, while rendering or while loading, and tap "Try again"; the last one records the order
 * in which controllers start and the page's effect runs.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { useEffect } from "react";
import { expect, test, vi } from "vitest";
import { type ControllerSource, ControllerSourceProvider } from "@/core/state/ControllerSource";
import { takeErrors } from "~tests/reportedErrors";
import { PageHost, RoutesProvider } from "./PageHost";

test("a main tab that failed to render is rendered again when the player wants it", async () => {
  // React logs errors that a boundary catches; this keeps them out of the test's output.
  vi.spyOn(console, "error").mockReturnValue();
  let isBroken = true;
  const HomePage = () => {
    if (isBroken) throw new Error("broken");
    return "Home";
  };
  const view = render(
    <RoutesProvider value={{ HomePage: async () => HomePage }}>
      <PageHost kind="tab" params={{ name: "HomePage" }} goBack={() => undefined} />
    </RoutesProvider>,
  );
  // Lets the promise of the route's loader settle, and React render what follows.
  await act(async () => {});
  expect(takeErrors()).toMatchObject([{ where: "HomePage" }]);
  // Has to change before the tap: on a tab, trying again only clears the boundary's state and
  // renders the children anew.
  isBroken = false;
  fireEvent.click(view.getByText("NETWORK_ERROR_PAGE.RETRY"));
  view.getByText("Home");
});

test("a page that failed to load is loaded again when the player wants it", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  // Only the first call rejects; later ones resolve to a page.
  const load = vi.fn(async () => () => "Home").mockRejectedValueOnce(new Error("offline"));
  const view = render(
    <RoutesProvider value={{ HomePage: load }}>
      <PageHost kind="tab" params={{ name: "HomePage" }} goBack={() => undefined} />
    </RoutesProvider>,
  );
  await act(async () => {});
  expect(takeErrors()).toHaveLength(1);
  fireEvent.click(view.getByText("NETWORK_ERROR_PAGE.RETRY"));
  await act(async () => {});
  view.getByText("Home");
});

test.each(["loaded", "to be loaded"])(
  "a page that is %s asks controllers that run",
  async (state) => {
    const order: string[] = [];
    const source = { startRead: () => order.push("start") } as unknown as ControllerSource;
    const HomePage = () => {
      order.push("read");
      useEffect(() => void order.push("ask"), []);
      return "Home";
    };
    // With `undefined`, `PageHost` falls back to `LoadedPage`, which gets the page from the
    // routes.
    const page = state === "loaded" ? HomePage : undefined;
    render(
      <ControllerSourceProvider value={source}>
        <RoutesProvider value={{ HomePage: async () => HomePage }}>
          <PageHost kind="tab" params={{ name: "HomePage" }} page={page} goBack={() => undefined} />
        </RoutesProvider>
      </ControllerSourceProvider>,
    );
    await act(async () => {});
    // Counts from the page's first render, as a start may be recorded before that, while the page
    // loads. React runs a child's effects before its parent's, so starting controllers in a plain
    // effect of `PageHost` would come after "ask".
    expect(order.slice(order.indexOf("read"))).toEqual(["read", "start", "ask"]);
  },
);
