/*
 * Checks whom a frame listens to and what becomes of the messages. Each row of the first test
 * sends the same three messages and expects all of them to be heard, or none; a request comes
 * last, as it's answered whatever the sender. The second test feeds in texts that must be ignored
 * without an exception.
 */
import { expect, test } from "vitest";
import { receiveFrameMessage } from "./receiveFrameMessage";
import type { WebFrameProps } from "./WebFrameProps";

const frame = { page: { url: "https://games.brand.test/play?token=1" } };
const page = { page: { html: "", baseUrl: "http://localhost/" } };

// Named hosts replace the page's own site instead of adding to it. A trusted host that merely
// appears in the query of another address doesn't count.
test.each<[string, WebFrameProps, string, boolean]>([
  ["the page's own site", frame, "https://games.brand.test", true],
  ["a site to which it led", frame, "https://evil.test/?games.brand.test", false],
  ["a named site", { ...frame, hosts: ["chat.test"] }, "https://chat.test/room", true],
  ["an own site that isn't named", { ...frame, hosts: ["chat.test"] }, frame.page.url, false],
  ["a provider's frame", { ...frame, trustsEveryone: true }, "https://provider.test", true],
  ["a text of our own", page, "http://localhost/", true],
  ["a page without an address", page, "about:blank", false],
])("whether the app listens to %s", (_who, trust, sender, isHeard) => {
  const heard: unknown[] = [];
  const say = (name: string, value?: unknown) =>
    receiveFrameMessage(
      JSON.stringify({ name, value }),
      sender,
      {
        ...trust,
        onMessage: (...message) => heard.push(message),
        onConsole: (...message) => heard.push(message),
        onError: ({ url, isMainFrame }) => heard.push([url, isMainFrame]),
      },
      { "frame.link": (url) => heard.push(url) },
    );
  say("openBP", [1]);
  say("frame.console", { level: "log", text: "exit" });
  say("frame.error", "a.png");
  expect(heard).toEqual(
    isHeard
      ? [
          ["openBP", [1]],
          ["log", "exit"],
          ["a.png", false],
        ]
      : [],
  );
  // Any page may ask to navigate, trusted or not.
  say("frame.link", "https://a.test/");
  expect(heard.pop()).toBe("https://a.test/");
});

// Passes if nothing throws. Plain objects inherit "constructor", so only a check for own
// properties keeps it from counting as a request.
test.each(["", "null", "[]", "{", '{"name":7}', '{"name":"constructor"}'])(
  "%j is no message to the frame",
  (text) => receiveFrameMessage(text, frame.page.url, frame, {}),
);
