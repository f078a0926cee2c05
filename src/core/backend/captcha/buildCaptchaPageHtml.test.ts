import { expect, test } from "vitest";
import { buildCaptchaPageHtml } from "./buildCaptchaPageHtml";

const request = {
  id: "id",
  nonce: "nonce",
  action: `</script><img src="x">&\\"`,
  siteKey: "key",
  origin: new URL("https://www.example.com/"),
  language: "en",
  timeout: 0,
};

/** Runs the page's inline script, then calls `onRecaptchaLoad`, as the service's script would. */
function load(version: 2 | 3, grecaptcha: object) {
  const events: unknown[] = [];
  const html = buildCaptchaPageHtml({ ...request, version }, "https://captcha.example");
  const script = /<script>(.*?)<\/script>/s.exec(html)?.[1] ?? "";
  const page: { onRecaptchaLoad?(): void } = {};
  let tellError = (_event: object) => {};
  new Function("window", "grecaptcha", "callApp", "addEventListener", script)(
    page,
    grecaptcha,
    (name: string, event: object) => events.push({ name, ...event }),
    (_type: "error", listener: typeof tellError) => {
      tellError = listener;
    },
  );
  page.onRecaptchaLoad?.();
  return { html, events, tellError };
}

const marks = { name: "recaptchaEvent", requestId: "id", nonce: "nonce", action: request.action };

test("version 3 gets its token invisibly, for exactly this action", async () => {
  const asked: unknown[] = [];
  const { html, events } = load(3, {
    ready: (callback: () => void) => callback(),
    execute(siteKey: string, options: object) {
      asked.push(siteKey, options);
      return Promise.resolve("T");
    },
  });
  await Promise.resolve();
  expect(asked).toEqual(["key", { action: request.action }]);
  expect(events).toEqual([{ ...marks, type: "token", token: "T" }]);
  expect(html).toContain(
    'src="https://captcha.example/recaptcha/api.js?onload=onRecaptchaLoad&amp;render=key&amp;hl=en"',
  );
});

test("version 2 shows the checkbox and reports the result", () => {
  const { events } = load(2, {
    render(_id: string, box: Record<string, (token?: string) => void>) {
      box.callback?.("T");
      box["expired-callback"]?.();
      box["error-callback"]?.();
    },
  });
  expect(events).toEqual([
    { ...marks, type: "token", token: "T" },
    { ...marks, type: "expired" },
    { ...marks, type: "error", error: "google_error_callback" },
  ]);
});

test("a script of the service that fails to load is an error at once, an image isn't", () => {
  const { events, tellError } = load(2, { render() {} });
  for (const localName of ["img", "script"]) tellError({ target: { localName } });
  expect(events).toEqual([{ ...marks, type: "error", error: "google_script_not_loaded" }]);
});
