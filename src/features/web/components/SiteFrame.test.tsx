/*
 * Plays a web view's part for the site frame: the tests call the callbacks it was given, then
 * check which app pages opened, whether the frame closed or reloaded, and what each link got as
 * its answer. The order of calls matters, because the frame treats links differently before and
 * after its first `onLoad`.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { countOrderedPayment } from "@/core/session/orderedPayments";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { SiteFrame } from "./SiteFrame";

test("a site that only leads on to a page of the app leaves no empty page below it", async () => {
  const frame = watchWebFrame();
  const { opened } = watchPages();
  const close = vi.fn();
  render(<SiteFrame url="https://brand.test/help" close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  // Nothing has loaded yet, so the set of shown pages is empty, and a refused link of the main
  // frame also closes the frame.
  frame.props.onNavigate?.("https://brand.test/information/help", true);
  expect(opened.map(({ name }) => name)).toEqual(["InformationPage"]);
  expect(close).toHaveBeenCalledOnce();

  // One address now counts as shown, so the next link opens a page above the frame and leaves it
  // open: `close` stays at one call.
  act(() => frame.props.onLoad?.("https://brand.test/help", ""));
  frame.props.onNavigate?.("https://brand.test/information/terms", true);
  expect(opened).toHaveLength(2);
  expect(close).toHaveBeenCalledOnce();
});

test('a site whose pages lie behind "#" can redirect to one, and reload it; links there open in the app', async () => {
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  const frame = watchWebFrame();
  const { opened } = watchPages();
  render(<SiteFrame url="https://brand.test/help" close={() => {}} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  const go = (path: string, isMainFrame = true) =>
    frame.props.onNavigate?.(`https://brand.test/#/information/${path}`, isMainFrame);
  // Before the first load, an address behind "#" may be a redirect of the site itself, so it
  // passes.
  expect(go("help")).toBe(true);
  act(() => frame.props.onLoad?.("https://brand.test/#/information/help", ""));
  // Its script has changed the page.
  frame.props.onMove?.("https://brand.test/#/information/rules");
  // "help" was loaded and "rules" was moved to, so both count as reloads. The inner frame's
  // "terms" passes too, and only the main frame's "terms" is refused and opened by the app.
  expect([go("help"), go("rules"), go("terms", false), go("terms")]).toEqual([
    ...[true, true, true],
    false,
  ]);
  expect(opened).toMatchObject([{ name: "InformationPage", arguments: { slug: "terms" } }]);
});

test.each([true, false])("a player comes back from a payment to a game: %s", async (isGame) => {
  const frame = watchWebFrame();
  const listeners = new Map<string, () => void>();
  const page = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      listeners.set(event, listener);
      return () => listeners.delete(event);
    },
  };
  render(
    <NavigationContext value={page as never}>
      <SiteFrame url="https://wheel.brand.test/" reloadsAfterPayment={isGame} close={() => {}} />
    </NavigationContext>,
  );
  await act(() => vi.advanceTimersByTimeAsync(1000));
  // Leaving stores the number of payments, so the payment must be counted after it: a count of 3
  // would become 4, and only such a rise reloads the game.
  listeners.get("blur")?.();
  countOrderedPayment();
  listeners.get("focus")?.();
  // The focus listener defers its check by a timer of 0 ms, which has to run before the reload can
  // be seen.
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(frame.reload).toHaveBeenCalledTimes(isGame ? 1 : 0);
});
