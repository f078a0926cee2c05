/*
 * Calls `FrameNavigationPolicy` as a web view would, and checks both its decisions and how often
 * `onNavigate` is asked. The policy remembers its last decision for the main frame, so the order
 * of calls matters where a test shares one policy.
 */
import { expect, test } from "vitest";
import { FrameNavigationPolicy } from "./FrameNavigationPolicy";

const deposit = "https://brand.test/deposit";

/**
 * Returns a frame that may not open the deposit page, with the list of addresses that `onNavigate` got.
 */
function frameOf(url: string) {
  const asked: string[] = [];
  // `push` returns the new length, at least 1, so the first half only records the address and the
  // comparison decides.
  const onNavigate = (address: string) => asked.push(address) > 0 && address !== deposit;
  return { asked, page: { url }, onNavigate };
}

test("`mayStay` returns the decision of `mayGo` without calling `onNavigate` again", () => {
  const policy = new FrameNavigationPolicy();
  const frame = frameOf("https://game.test/");
  expect(policy.mayGo(deposit, true, frame)).toBe(false);
  // This uses up the remembered decision, so the next call for the same address asks again.
  expect(policy.mayStay(deposit, frame)).toBe(false);
  expect(frame.asked).toEqual([deposit]);

  // A posted form, for which Android never calls `mayGo`.
  expect(policy.mayStay(deposit, frame)).toBe(false);
  expect(policy.mayStay("https://game.test/2", frame)).toBe(true);
  expect(frame.asked).toEqual([deposit, deposit, "https://game.test/2"]);
});

test("a frame's own address is always allowed, however the phone normalises it", () => {
  const policy = new FrameNavigationPolicy();
  // The texts differ, but `URL` puts the host in lower case. A frame's own address is recognised
  // before `onNavigate` could refuse it.
  const frame = frameOf("https://BRAND.test/deposit");
  expect(policy.mayGo(deposit, true, frame)).toBe(true);
  expect(policy.mayStay(deposit, frame)).toBe(true);
  expect(frame.asked).toEqual([]);
});

test.each(["bank://pay", "tel:123", "intent://x", "javascript:alert(1)"])(
  "%s is told to the app, and is no page",
  (url) => {
    const frame = frameOf("https://game.test/");
    // `onNavigate` agrees to these addresses; it's the scheme that makes the result false.
    expect(new FrameNavigationPolicy().mayGo(url, true, frame)).toBe(false);
    expect(frame.asked).toEqual([url]);
  },
);

test("a link to a heading is allowed, a page behind a # isn't", () => {
  const page = { html: "<h1 id=a>", baseUrl: "http://localhost/" };
  const onNavigate = () => false;
  expect(new FrameNavigationPolicy().mayGo("http://localhost/#a", true, { page, onNavigate })).toBe(
    true,
  );
  expect(new FrameNavigationPolicy().mayGo("http://localhost/b", true, { page, onNavigate })).toBe(
    false,
  );
  const site = { page: { url: "https://brand.test/information/help" }, onNavigate };
  expect(new FrameNavigationPolicy().mayGo(`${site.page.url}#faq`, true, site)).toBe(true);
  // For a page with a `url`, only a "#" part without "/", "?" or "=" is cut off: "#faq" goes,
  // "#/deposit" stays and makes the addresses differ.
  expect(new FrameNavigationPolicy().mayGo(`${site.page.url}#/deposit`, true, site)).toBe(false);
});
