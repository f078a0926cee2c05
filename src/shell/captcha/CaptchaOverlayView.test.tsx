/*
 * Mounts the overlay with a real challenge host and drives it from outside: by messages on the
 * window, clicks, keys and the lock's prop. The first test follows a challenge to each of its
 * endings, a token or a closing by the player. The second follows one challenge through the layers
 * while the lock goes and returns. In both, `runChallenge` comes first, and an `act` then lets
 * React render the page before it is looked up.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { expect, onTestFinished, test, vi } from "vitest";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import type { CaptchaChallengeRequest } from "@/core/backend/captcha/CaptchaChallengeRequest";
import * as overlays from "@/core/platform/WindowOverlay";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { CaptchaOverlayView } from "./CaptchaOverlayView";

const request: CaptchaChallengeRequest = {
  id: "id",
  nonce: "nonce",
  action: "login",
  siteKey: "key",
  version: 2,
  origin: new URL("https://www.example.com/"),
  language: "en",
  timeout: 120_000,
};
/**
 * Repeats the request's id, nonce and action, so that it reads as the answer to that very request.
 */
const event = { requestId: "id", nonce: "nonce", action: "login", type: "token", token: "T" };
const data = JSON.stringify({ name: "recaptchaEvent", value: event });

const app = (host: CaptchaChallengeHost, isLocked = false) => (
  <CaptchaOverlayView host={host} isLocked={isLocked} notices="You won">
    The app
  </CaptchaOverlayView>
);

test("a challenge lies over the app until its page has a token or the player closes it", async () => {
  const host = new CaptchaChallengeHost();
  const view = render(app(host));
  // The source is a parameter so that the same data can come from the app's own window, which must
  // leave the request running, and then from the page's frame, which solves it.
  const say = (source: Window | null) =>
    act(() => window.dispatchEvent(new MessageEvent("message", { data, source })));

  const solved = host.runChallenge(request);
  await act(async () => {});
  const page = view.getByTitle("SHELL.WEB_PAGE") as HTMLIFrameElement;
  expect(view.getByText("The app").inert).toBe(true);
  say(window);
  expect(host.currentRequest).toBe(request);
  say(page.contentWindow);
  expect(await solved).toBe("T");
  expect(view.queryByTitle("SHELL.WEB_PAGE")).toBeNull();

  // Plays the page beneath, whose watcher is registered before the challenge's. Escape must reach
  // the challenge alone, so this one stays uncalled. `onTestFinished` takes the function that
  // removes the watcher, and runs it even if the test fails.
  const closePage = vi.fn();
  onTestFinished(watchBackButton(closePage));
  const closings = [
    () => fireEvent.click(view.getByLabelText("CAPTCHA.CLOSE")),
    () => fireEvent.keyDown(window, { key: "Escape" }),
  ];
  for (const close of closings) {
    const closed = host.runChallenge(request);
    await act(async () => {});
    close();
    await expect(closed).rejects.toMatchObject({ code: "captcha_cancelled" });
  }
  expect(closePage).not.toHaveBeenCalled();
  expect(view.getByText("The app").inert).toBe(false);
});

test("what the player has to solve lies over sheets and alerts, and comes up once the lock is gone", async () => {
  // Swaps the overlay for a marked element, so that `isOnTop` can tell whether the page is inside
  // it.
  vi.spyOn(overlays, "WindowOverlay").mockImplementation(({ children }) => (
    <div data-testid="top">{children}</div>
  ));
  const host = new CaptchaChallengeHost();
  const view = render(app(host, true));
  // The rejection is caught right here, as the `cancel` near the end would otherwise leave it
  // unhandled.
  const ended = host.runChallenge(request).catch(() => undefined);
  await act(async () => {});
  const page = () => view.queryByTitle("SHELL.WEB_PAGE");
  const isOnTop = () => view.queryByTestId("top")?.contains(page()) === true;
  // Under the lock the page is already there, but not yet in the overlay.
  expect([page() !== null, isOnTop()]).toEqual([true, false]);
  view.rerender(app(host));
  expect([isOnTop(), view.queryByText(/You won/)]).toEqual([true, null]);
  const before = page();
  view.rerender(app(host, true));
  // Once up, the challenge stays up when the lock returns, since `isUp` never goes back to false.
  expect([isOnTop(), page()]).toEqual([true, before]);
  view.rerender(app(host));
  act(() => host.cancel("over"));
  await act(() => ended);
  view.getByText(/You won/);
  vi.restoreAllMocks();
});
