/*
 * Drives the whole navigator through `openPage`, `openSheet` and `navigator`, as the app does, and
 * looks at the resulting DOM. The routes are replaced by small pages, some of which load through a
 * function that the test sets. Time is simulated: after each step a test calls `settle`, which
 * lets loading, delays and renders finish.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { showAlert } from "@/core/feedback/showAlert";
import { setTexts } from "@/core/localization/translate";
import { navigator, openPage, openSheet } from "@/core/navigation/openPage";
import { useTabIndex } from "@/core/navigation/useTabIndex";
import { rootVisibility, useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { pause } from "@/core/time/timers";
import { AlertHost } from "@/shell/AlertHost";
import { SheetHeader } from "@/ui_kit/frames/SheetHeader";
import { takeErrors } from "~tests/reportedErrors";
import { RootNavigator } from "./RootNavigator";
import { builtInTexts } from "./texts/builtInTexts";

/**
 * Set by a test before the page opens. The mocked routes call it through an arrow function, so
 * they use the value of that moment and a test can swap it between two loads.
 */
let fetchPage: () => Promise<() => string>;

vi.mock("./routes", () => ({
  routes: {
    BonusesPage: () => fetchPage(),
    BonusHistoryPage: () => fetchPage(),
    FilterSportPage: async () => () => <SheetHeader title="Filters" onClose={() => undefined} />,
    FreeSpinsPage: async () => PageWithTabs,
    TournamentDetailsPage: async () =>
      function TournamentDetailsPage({
        arguments: { tournamentId },
        close,
      }: {
        arguments: { tournamentId: number };
        close(result: string): void;
      }) {
        return <button onClick={() => close("seen")}>Tournament {tournamentId}</button>;
      },
  },
}));

/**
 * Written by `PageWithTabs`: false while its effect is active, true once the effect has been
 * cleaned up.
 */
let isCovered: boolean;

function PageWithTabs({ close }: { close(): void }) {
  useWhileUncovered(() => {
    isCovered = false;
    return () => {
      isCovered = true;
    };
  });
  const [index, select] = useTabIndex("freeSpinsScreenIndex", 2);
  // The first click moves from tab 0 to tab 1, the second closes the page.
  return <button onClick={() => (index === 0 ? select(1) : close())}>Tab {index}</button>;
}

/**
 * One second outlasts both delays of the navigator, 600 ms for a covered page and 400 ms for a
 * vendor's screen, so visibility is final afterwards.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(1000));

beforeEach(() => setTexts(builtInTexts.english));

test("pages load when first opened, get their arguments and give back their result", async () => {
  const view = render(<RootNavigator firstPage="HomePage" />);
  await settle();
  // `HomePage` has no entry in the mocked routes; this text is what appears in its place.
  view.getByText("Almost there");

  const result = openPage("TournamentDetailsPage", { tournamentId: 71 });
  await settle();
  fireEvent.click(view.getByText("Tournament 71"));
  await settle();
  expect(await result).toBe("seen");
  expect(view.queryByText("Tournament 71")).toBeNull();
});

test("a page stays visible until the next one has loaded, and two taps open one", async () => {
  const view = render(<RootNavigator firstPage="HomePage" />);
  await settle();
  const home = view.getByText("Almost there");
  fetchPage = async () => {
    // Longer than one `settle`: after the first, at 1000 ms, the page is still loading; after the
    // second, at 2000 ms, it is there.
    await pause(1500);
    return () => "Your bonuses";
  };
  openSheet("BonusesPage");
  openPage("BonusesPage");
  openPage("BonusesPage");
  await settle();
  expect(getComputedStyle(home).visibility).not.toBe("hidden");
  // The sheet's frame is drawn only once its page has loaded, so there is no dialog yet.
  expect(view.queryByRole("dialog")).toBeNull();

  await settle();
  expect(getComputedStyle(home).visibility).toBe("hidden");
  // One text is the sheet's and one the page's: the repeated `openPage` added nothing.
  expect(view.getAllByText("Your bonuses")).toHaveLength(2);
});

test("a sheet bears the name that stands above it, and is read out from there", async () => {
  const view = render(<RootNavigator firstPage="HomePage" />);
  openSheet("FilterSportPage");
  await settle();
  view.getByRole("dialog", { name: "Filters" });
  // The focus has moved to the title, where a screen reader starts.
  expect(document.activeElement?.textContent).toBe("Filters");
});

test("a page that fails to load says so, and is loaded again when it reopens", async () => {
  // Keeps the expected load failures out of the test's output.
  vi.spyOn(console, "error").mockReturnValue();
  fetchPage = () => Promise.reject(new Error("offline"));
  const view = render(<RootNavigator firstPage="BonusHistoryPage" />);
  await settle();
  openPage("BonusHistoryPage");
  await settle();
  fireEvent.click(view.getByText("Go back"));
  await settle();
  // One error for the first page and one for the same page opened over it.
  expect(takeErrors()).toHaveLength(2);
  // The loader now succeeds, so the retry passes only if the earlier failure wasn't kept.
  fetchPage = async () => () => "Your bonuses";
  fireEvent.click(view.getByText("Try again"));
  await settle();
  view.getByText("Your bonuses");
});

test("a page that the player leaves by going back closes without a result", async () => {
  // Opened before the navigator is rendered: the request has to wait for it and not get lost.
  const early = openSheet("TournamentDetailsPage", { tournamentId: 72 });
  const view = render(<RootNavigator firstPage="HomePage" />);
  await settle();
  view.getByText("Tournament 72");
  act(() => navigator.goBack());
  await settle();
  // The promise resolves even though the page never called `close`; a caller that awaits it
  // doesn't hang.
  expect(await early).toBeUndefined();
});

test("a page that closes late leaves the one that lies over it by then", async () => {
  const view = render(<RootNavigator firstPage="HomePage" />);
  await settle();
  openSheet("TournamentDetailsPage", { tournamentId: 73 });
  openPage("TournamentDetailsPage", { tournamentId: 74 });
  await settle();
  // The sheet lies under page 74, but `fireEvent` reaches covered elements too. Closing goes by
  // the route's key; a plain step back would remove page 74 instead.
  fireEvent.click(view.getByText("Tournament 73"));
  await settle();
  view.getByText("Tournament 74");
  expect(view.queryByText("Tournament 73")).toBeNull();
});

test("a new language remounts the pages, where the player left them", async () => {
  const view = render(<RootNavigator firstPage="HomePage" revision={1} />);
  await settle();
  openPage("FreeSpinsPage");
  await settle();
  fireEvent.click(view.getByText("Tab 0"));
  // Kept to compare nodes: the same text on a different element proves a remount with the tab
  // preserved.
  const firstTab = view.getByText("Tab 1");
  view.rerender(<RootNavigator firstPage="HomePage" revision={2} />);
  await settle();
  expect(view.getByText("Tab 1")).not.toBe(firstTab);
  fireEvent.click(view.getByText("Tab 1"));
  await settle();
  openPage("FreeSpinsPage");
  await settle();
  // The tab survives a remount but not closing: the page opened anew starts at tab 0.
  view.getByText("Tab 0");
});

test("pages and a vendor's screens cover a page, sheets don't", async () => {
  render(<RootNavigator firstPage="FreeSpinsPage" />);
  // Applies one change, waits out the delays and tells whether the first page counts as covered.
  // The steps below build on each other, so their order matters.
  const look = async (change: () => void) => {
    act(change);
    await settle();
    return isCovered;
  };
  expect(await look(() => void openSheet("FilterSportPage"))).toBe(false);
  expect(await look(() => void openPage("TournamentDetailsPage", { tournamentId: 75 }))).toBe(true);
  // Only the page is gone; the sheet from the first step still lies there and doesn't cover.
  expect(await look(() => navigator.goBack())).toBe(false);
  expect(await look(() => rootVisibility.setShown(false))).toBe(true);
  expect(await look(() => rootVisibility.setShown(true))).toBe(false);
});

test("an overlay takes the focus from a page, and gives it back", async () => {
  const view = render(
    <>
      <RootNavigator firstPage="HomePage" />
      <AlertHost />
    </>,
  );
  await settle();
  openPage("TournamentDetailsPage", { tournamentId: 76 });
  await settle();
  const behind = view.getByRole("button", { name: "Tournament 76" });
  behind.focus();
  act(() => showAlert("Log out?"));
  // Queries by role skip what is hidden from screen readers, so the button can't be found although
  // it is still in the document.
  expect(view.queryByRole("button", { name: "Tournament 76" })).toBeNull();
  expect(behind.closest<HTMLElement>("[aria-hidden]")?.inert).toBe(true);
  expect(view.getByRole("alertdialog").contains(document.activeElement)).toBe(true);

  // The query finds a single button, the alert's, because the page behind is hidden.
  fireEvent.click(view.getByRole("button"));
  await settle();
  expect(document.activeElement).toBe(behind);

  openPage("TournamentDetailsPage", { tournamentId: 77 });
  await settle();
  // The button that had the focus is now on a covered page, so it must not keep it.
  expect(document.activeElement).toBe(document.body);
});

test("a sheet that comes beneath an alert leaves it the way back", async () => {
  const view = render(
    <>
      <RootNavigator firstPage="HomePage" />
      <AlertHost />
    </>,
  );
  await settle();
  act(() => showAlert("Your bet won"));
  // Opened while the alert is showing, so the sheet comes later but lies beneath.
  openSheet("TournamentDetailsPage", { tournamentId: 77 });
  await settle();
  const goBack = () => fireEvent.keyDown(window, { key: "Escape" });
  // The first Escape belongs to the alert and the second to the sheet. If the sheet had taken over
  // the way back on arrival, it would close first.
  goBack();
  await settle();
  expect(view.queryByRole("alertdialog")).toBeNull();
  view.getByText("Tournament 77");
  goBack();
  await settle();
  expect(view.queryByText("Tournament 77")).toBeNull();
});
