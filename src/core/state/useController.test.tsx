/*
 * Tests both ways in which a component gets a controller: the shared one through `useController`,
 * and one of its own through `usePageController`. A hand-made source stands behind the provider,
 * so each test can reach the controllers that its components use.
 */
import { act, render } from "@testing-library/react";
import { expect, test } from "vitest";
import { ChangeNotifier } from "./ChangeNotifier";
import { type ControllerSource, ControllerSourceProvider } from "./ControllerSource";
import { useController } from "./useController";
import { useNotifier } from "./useNotifier";
import { usePageController } from "./usePageController";

class Score extends ChangeNotifier {
  home = 0;
  away = 0;

  /**
   * Changes both values before the single `notify`, so listeners never see half a change.
   */
  set(home: number, away: number) {
    this.home = home;
    this.away = away;
    this.notify();
  }
}

/**
 * `find` returns the same root for whatever type it's asked, while `create` records each new
 * controller in `made` for the test to inspect.
 */
function sourceOf(made: Score[]): ControllerSource {
  const root = new Score();
  const create = () => {
    made.push(new Score());
    return made.at(-1);
  };
  return { find: () => root, create } as unknown as ControllerSource;
}

test("a component re-renders when the value that it reads changes, and at no other time", () => {
  const source = sourceOf([]);
  let draws = 0;
  function Home() {
    draws += 1;
    const home = useController(Score, (score) => score.home);
    const score = useController(Score);
    return <button onClick={() => score.set(7, 7)}>{home}</button>;
  }
  const view = render(
    <ControllerSourceProvider value={source}>
      <Home />
    </ControllerSourceProvider>,
  );
  // Notifies, but `home` stays 0, so the selected value is the same and nothing renders.
  act(() => source.find(Score).set(0, 1));
  expect(draws).toBe(1);
  act(() => view.getByRole("button").click());
  expect(view.getByRole("button").textContent).toBe("7");
  // The click went through the controller read without a selector, and both reads together led to
  // just one more render.
  expect(draws).toBe(2);
});

test("a page's own controller starts with the page and is disposed with it", () => {
  const made: Score[] = [];
  function Page() {
    const score = usePageController(Score, (score) => score.set(3, 0));
    return <p>{useNotifier(score, ({ home }) => home)}</p>;
  }
  const view = render(
    <ControllerSourceProvider value={sourceOf(made)}>
      <Page />
    </ControllerSourceProvider>,
  );
  expect(view.container.textContent).toBe("3");
  expect(made[0]?.isDisposed).toBe(false);
  view.unmount();
  // A list of exactly one also proves that the page created no second controller.
  expect(made.map((score) => score.isDisposed)).toEqual([true]);
});
