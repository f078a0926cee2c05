import { act, fireEvent, render } from "@testing-library/react";
import { expect, test } from "vitest";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import type { CaptchaChallengeRequest } from "@/core/backend/captcha/CaptchaChallengeRequest";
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
const event = { requestId: "id", nonce: "nonce", action: "login", type: "token", token: "T" };
const data = JSON.stringify({ name: "recaptchaEvent", value: event });

test("a challenge lies over the app until its page has a token or the player closes it", async () => {
  const host = new CaptchaChallengeHost();
  const view = render(<CaptchaOverlayView host={host}>The app</CaptchaOverlayView>);
  const say = (source: Window | null) =>
    act(() => window.dispatchEvent(new MessageEvent("message", { data, source })));

  const solved = host.runChallenge(request);
  await act(async () => {});
  const page = view.getByTitle("Web page") as HTMLIFrameElement;
  say(window);
  expect(host.currentRequest).toBe(request);
  say(page.contentWindow);
  expect(await solved).toBe("T");
  expect(view.queryByTitle("Web page")).toBeNull();

  const closed = host.runChallenge(request);
  await act(async () => {});
  fireEvent.click(view.getByLabelText("CAPTCHA.CLOSE"));
  await expect(closed).rejects.toMatchObject({ code: "captcha_cancelled" });
  view.getByText("The app");
});
