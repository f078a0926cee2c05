/*
 * Runs the built scripts with `new Function` against a fake page, then checks what they left
 * behind: the token on `window`, and whether camera and location still answer. The cases vary the
 * page's address and the frame's props.
 */
import { expect, test, vi } from "vitest";
import { buildPageScript, guardScript } from "./buildPageScript";
import type { WebFrameProps } from "./WebFrameProps";

/** Runs a script as if in a page at this address, which has a camera and a location. */
function runAt(origin: string, script: string) {
  const location = { origin, href: `${origin}/` };
  // The method has to sit on a class's prototype, because the refusal replaces it there. In an
  // object literal, the object's own method would hide the replacement and still answer.
  const camera = new (class {
    async getUserMedia() {
      return "a picture";
    }
  })();
  const page: Record<string, unknown> = { parent: { postMessage() {} } };
  const geolocation = new (class {
    getCurrentPosition(onFound: (place: unknown) => void, _onRefused: (error: object) => void) {
      onFound("Lisbon");
    }
  })();
  const navigator = { mediaDevices: camera, geolocation };
  // The parameters replace the page's globals. `window` has no `top` here, so the script sends no
  // start message.
  new Function("window", "location", "navigator", "addEventListener", "callApp", script)(
    page,
    location,
    navigator,
    () => {},
    () => {},
  );
  const findPlace = () =>
    new Promise((resolve) => {
      geolocation.getCurrentPosition(resolve, () => resolve("refused"));
      // The refusal calls back from `setTimeout`, so the promise can't settle until the timers
      // have run.
      vi.runAllTimers();
    });
  return { page, camera, findPlace };
}

const own: WebFrameProps = {
  page: { url: "https://brand.test/a?b" },
  allowsCamera: true,
  allowsLocation: true,
};

// Named `hosts` replace the frame's own site instead of adding to it: once `pay.test` is named,
// `brand.test` gets nothing.
test.each<[string, WebFrameProps, string, boolean]>([
  ["the page's own site", own, "https://brand.test", true],
  ["a site to which it led", own, "https://evil.test", false],
  ["a look-alike without encryption", own, "http://brand.test", false],
  ["a named site", { ...own, hosts: ["pay.test"] }, "https://pay.test", true],
  ["an own site that isn't named", { ...own, hosts: ["pay.test"] }, "https://brand.test", false],
])("%s gets scripts, camera and place, or none of them", async (_who, frame, origin, isTrusted) => {
  const script = `window.token = "secret";`;
  expect(runAt(origin, guardScript(script, frame)).page.token).toBe(
    isTrusted ? "secret" : undefined,
  );
  // A fresh page, so the token can't be left over from the run of `guardScript` above.
  const { page, camera, findPlace } = runAt(
    origin,
    buildPageScript({ ...frame, earlyScript: script }),
  );
  expect(page.token).toBe(isTrusted ? "secret" : undefined);
  const picture = camera.getUserMedia().catch(() => "refused");
  expect(await picture).toBe(isTrusted ? "a picture" : "refused");
  expect(await findPlace()).toBe(isTrusted ? "Lisbon" : "refused");
});

test("without `allowsLocation`, not even the frame's own site gets the location", async () => {
  const { findPlace } = runAt(
    "https://brand.test",
    buildPageScript({ ...own, allowsLocation: false }),
  );
  expect(await findPlace()).toBe("refused");
});

test("with `trustsEveryone` scripts run on all sites, but only trusted ones get the camera", async () => {
  // The flag only lifts the condition in `guardScript`; the camera's condition still asks whether
  // the site is trusted.
  const frame = { ...own, trustsEveryone: true, earlyScript: "window.isThere = true" };
  const { page, camera } = runAt("https://evil.test", buildPageScript(frame));
  expect(page.isThere).toBe(true);
  await expect(camera.getUserMedia()).rejects.toThrow("Refused");
});
