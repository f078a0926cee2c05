import { expect, test } from "vitest";
import { buildPageScript, guardScript } from "./buildPageScript";
import type { WebFrameProps } from "./WebFrameProps";

/** Runs a script as a page at this address would, which has this camera. */
function runAt(origin: string, script: string) {
  const location = { origin, href: `${origin}/` };
  const camera = new (class {
    async getUserMedia() {
      return "a picture";
    }
  })();
  const page: Record<string, unknown> = { parent: { postMessage() {} } };
  const navigator = { mediaDevices: camera };
  new Function("window", "location", "navigator", "addEventListener", "callApp", script)(
    page,
    location,
    navigator,
    () => {},
    () => {},
  );
  return { page, camera };
}

const own: WebFrameProps = { page: { url: "https://brand.test/a?b" }, allowsCamera: true };

test.each<[string, WebFrameProps, string, boolean]>([
  ["the page's own site", own, "https://brand.test", true],
  ["a site to which it led", own, "https://evil.test", false],
  ["a look-alike without encryption", own, "http://brand.test", false],
  ["a named site", { ...own, hosts: ["pay.test"] }, "https://pay.test", true],
  ["an own site that isn't named", { ...own, hosts: ["pay.test"] }, "https://brand.test", false],
])("%s gets scripts and camera, or neither", async (_who, frame, origin, isTrusted) => {
  const script = `window.token = "secret";`;
  expect(runAt(origin, guardScript(script, frame)).page.token).toBe(
    isTrusted ? "secret" : undefined,
  );
  const { page, camera } = runAt(origin, buildPageScript({ ...frame, earlyScript: script }));
  expect(page.token).toBe(isTrusted ? "secret" : undefined);
  const picture = camera.getUserMedia().catch(() => "refused");
  expect(await picture).toBe(isTrusted ? "a picture" : "refused");
});

test("what everybody may know runs everywhere, but the camera stays with trusted sites", async () => {
  const frame = { ...own, trustsEveryone: true, earlyScript: "window.isThere = true" };
  const { page, camera } = runAt("https://evil.test", buildPageScript(frame));
  expect(page.isThere).toBe(true);
  await expect(camera.getUserMedia()).rejects.toThrow("Refused");
});
