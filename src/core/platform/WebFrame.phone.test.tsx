/*
 * Renders `WebFrame` around a mocked web view and plays the phone's part: the tests call the props
 * that the frame hands to the view, then check the statuses, navigation and permissions that
 * result. `show` renders a frame and returns helpers that look up the view's props at each use,
 * since a new render replaces them. Where Android and iPhones behave differently, the tests branch
 * on `Platform.OS`.
 */
import { afterEach, beforeEach, expect, jest, test } from "@jest/globals";
import { act, cleanup, render, screen, waitFor } from "@testing-library/react-native/pure";
import { createElement, createRef, type Ref, useImperativeHandle } from "react";
import { PermissionsAndroid, Platform } from "react-native";
import { openUrl } from "@/core/links/openUrl";
import { appGate } from "@/core/navigation/appGate";
import { WebFrame } from "./WebFrame";
import type { WebFrameHandle, WebFrameProps } from "./WebFrameProps";

interface Phone {
  readonly source: object;
  readonly injectedJavaScriptBeforeContentLoaded: string;
  readonly onShouldStartLoadWithRequest: (event: object) => boolean;
  readonly onMessage: (event: object) => void;
  readonly onNavigationStateChange: (state: object) => void;
  readonly onLoad: (event: object) => void;
  readonly onError: (event: object) => void;
  readonly onHttpError: (event: object) => void;
  readonly onFileDownload: (event: object) => void;
  readonly allowsFullscreenVideo: boolean;
}

jest.mock("@/core/links/openUrl");

const goBack = jest.fn();
const injectJavaScript = jest.fn();

/**
 * Renders an element that keeps the props, so that `findProps` can read them. Jest moves
 * `jest.mock` above the imports and lets its factory use only outer names that begin with "mock",
 * in any case.
 */
function MockView({ ref, ...props }: { readonly ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ goBack, injectJavaScript }));
  return createElement("WebView", props);
}
jest.mock("react-native-webview", () => ({ WebView: MockView }));

beforeEach(() => void goBack.mockClear());
afterEach(cleanup);

const game = "https://game.test/";
const deposit = "https://brand.test/deposit";

/** The props of the native view, whatever is wrapped around it. */
const findProps = (name: RegExp) =>
  screen.container.queryAll(({ type }) => name.test(type))[0]?.props ?? {};

/**
 * Lets the "loaded" status arrive, which the frame delays with `after(0, …)`.
 */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve, 5));

async function show(props: Partial<WebFrameProps>) {
  await render(<WebFrame page={{ url: game }} {...props} />);
  const phone = () => findProps(/^WebView$/) as unknown as Phone;
  const say = (name: string, value: string, canGoBack: boolean) => {
    const data = JSON.stringify({ name, value });
    // `value` serves both as the message's content and as the address that the view reports for
    // the page.
    return act(async () => phone().onMessage({ nativeEvent: { data, url: value, canGoBack } }));
  };
  /** Sends what the page script posts when a page begins to load. */
  const begin = (address: string, canGoBack: boolean) => {
    const script = phone().injectedJavaScriptBeforeContentLoaded;
    // The message's name holds random numbers that differ for each frame, so it's read from the
    // injected script: the group takes everything between the quotes, such as `frame.start 12 7
    // …`.
    const [, word = ""] = /callApp\("(frame\.start[^"]*)", location/.exec(script) ?? [];
    return say(word, address, canGoBack);
  };
  return { phone, say, begin };
}

test("a page that loaded before `onNavigate` refused it is left again, after a single call", async () => {
  const onNavigate = jest.fn(() => false);
  const { phone, begin } = await show({ onNavigate });
  await begin(game, false);
  expect(phone().onShouldStartLoadWithRequest({ url: deposit })).toBe(false);
  // The page begins to load despite the refusal. The frame has to leave it without asking
  // `onNavigate` a second time, as that call may already have carried out a command. The frame's
  // own page, begun above, isn't put to `onNavigate` at all.
  await begin(deposit, true);
  expect(onNavigate).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test("a refused page is removed if there is none to go back to", async () => {
  const { begin } = await show({ onNavigate: () => false });
  // `false` means that the view has no earlier page, so the frame renders nothing instead of
  // calling `goBack`.
  await begin(deposit, false);
  expect(screen.toJSON()).toBeNull();
});

test("an advert in an inner frame can't fake the page's address", async () => {
  const onNavigate = jest.fn(() => false);
  const { say } = await show({ onNavigate });
  // This is the fixed part of the name without the random numbers, which is as much as an inner
  // frame can know.
  await say("frame.start", deposit, false);
  expect(onNavigate).not.toHaveBeenCalled();
  expect(screen.toJSON()).not.toBeNull();
});

test("a page that can't be loaded is an error, though iPhones don't report its address", async () => {
  const onStatus = jest.fn();
  const { phone } = await show({ onStatus, onNavigate: (address) => address !== "" });
  // `onNavigate` would refuse the empty address. The error status therefore shows that on iPhones
  // a failed load isn't put to it.
  const url = Platform.OS === "ios" ? "" : game;
  await act(async () => phone().onError({ nativeEvent: { url, code: -1009, canGoBack: false } }));
  expect(onStatus).toHaveBeenCalledWith("error");
});

test("a form posted to a command address is no load error", async () => {
  // iPhones call `onShouldStartLoadWithRequest` before they post a form.
  if (Platform.OS === "ios") return;
  const onNavigate = jest.fn((address: string) => address !== deposit);
  const onStatus = jest.fn();
  const { phone } = await show({ onNavigate, onStatus });
  // Android hasn't announced this address before, so the failed load is the first that the frame
  // hears of it. `onNavigate` refuses it, which makes it a command: the frame goes back and
  // reports no error.
  phone().onError({ nativeEvent: { url: deposit, code: -2, description: "", canGoBack: true } });
  expect(onNavigate).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(onStatus).not.toHaveBeenCalled();
  // `onNavigate` accepts this address, so here the same failure is a real error.
  phone().onError({ nativeEvent: { url: `${game}2`, code: -2, description: "", canGoBack: true } });
  expect(onStatus).toHaveBeenCalledWith("error");
});

test("a server's error page doesn't count as loaded", async () => {
  const told: string[] = [];
  const { phone } = await show({ onStatus: (status) => told.push(status) });
  phone().onHttpError({ nativeEvent: { url: game, statusCode: 503, description: "" } });
  // This address has just failed, so its `onLoad` is ignored. The next one has another address and
  // counts.
  phone().onLoad({ nativeEvent: { url: game, title: "Oops" } });
  phone().onLoad({ nativeEvent: { url: `${game}2`, title: "The game" } });
  await nextTurn();
  expect(told).toEqual(["error", "loaded"]);
});

test("a page that can't be loaded never counts as loaded, though Android calls `onLoad` first", async () => {
  const told: string[] = [];
  const { phone } = await show({ onStatus: (status) => told.push(status) });
  phone().onLoad({ nativeEvent: { url: game, title: "" } });
  // Has to follow in the same turn: it cancels the status that `onLoad` has scheduled. With a turn
  // in between, "loaded" would get out first.
  phone().onError({ nativeEvent: { url: game, code: -2, description: "", canGoBack: false } });
  await nextTurn();
  expect(told).toEqual(["error"]);
});

test("the lock ends full-screen mode, which would cover it", async () => {
  const { phone } = await show({});
  const allowed = [];
  // The last `false` checks that full-screen mode returns, and also leaves the shared gate
  // unlocked for the tests that follow.
  for (const isLocked of [false, true, false]) {
    await act(async () => appGate.set("lock", isLocked));
    allowed.push(phone().allowsFullscreenVideo);
  }
  expect(allowed).toEqual([true, false, true]);
});

test("a download opens in the browser, once the app is unlocked", async () => {
  const file = "https://game.test/rules.pdf";
  const { phone } = await show({});
  await act(async () => {
    // Clears the other hurdles, so that the lock alone holds the link back.
    for (const hurdle of ["start", "login"] as const) appGate.set(hurdle, false);
    appGate.set("lock", true);
  });
  // iPhones report a download through the web view itself, Android through the native view wrapped
  // around it.
  if (Platform.OS === "ios") phone().onFileDownload({ nativeEvent: { downloadUrl: file } });
  else findProps(/WebDownloads/).onDownload({ nativeEvent: { url: file } });
  expect(openUrl).not.toHaveBeenCalled();
  await act(async () => appGate.set("lock", false));
  // Comparing the whole list of calls also shows that the link is opened only once.
  await waitFor(() => expect(jest.mocked(openUrl).mock.calls).toEqual([[file]]));
});

test("on Android, a page only gets camera and microphone with `allowsCamera`", async () => {
  if (Platform.OS === "ios") return;
  await render(<WebFrame page={{ url: game }} />);
  expect(findProps(/WebDownloads/).allowsCamera).toBe(false);
  await render(<WebFrame page={{ url: game }} allowsCamera />);
  expect(findProps(/WebDownloads/).allowsCamera).toBe(true);
});

test("on Android, `wantsPhotos` asks for the camera permission before the page loads; `allowsCamera` doesn't", async () => {
  const ask = jest.spyOn(PermissionsAndroid, "requestMultiple").mockResolvedValue({} as never);
  await render(<WebFrame page={{ url: game }} allowsCamera />);
  // `allowsCamera` alone only lets the page ask when it wants to record.
  expect(ask).not.toHaveBeenCalled();
  await render(<WebFrame page={{ url: game }} allowsCamera wantsPhotos />);
  const isAndroid = Platform.OS === "android";
  expect(ask.mock.calls).toEqual(isAndroid ? [[["android.permission.CAMERA"]]] : []);
  ask.mockRestore();
});

test("on Android, the location permission is asked for first, and the page loads whatever the answer", async () => {
  let answer = (_rights: object) => {};
  // The promise stays open until the test calls `answer`, so the frame can be examined while the
  // question is pending.
  const ask = jest.spyOn(PermissionsAndroid, "requestMultiple").mockReturnValue(
    new Promise((resolve) => {
      answer = resolve as typeof answer;
    }),
  );
  await render(<WebFrame page={{ url: game }} allowsLocation />);
  const isAndroid = Platform.OS === "android";
  // Android has asked once and shows nothing yet, which gives `[1, true]`. iPhones give `[0,
  // false]`: no question, and the page is there at once.
  expect([ask.mock.calls.length, screen.toJSON() === null]).toEqual([isAndroid ? 1 : 0, isAndroid]);
  // The empty answer grants nothing, yet the page has to appear.
  await act(async () => answer({}));
  expect(findProps(/^WebView$/).geolocationEnabled).toBe(true);
  // Renders the same frame again, to check that the setting follows the prop without a new start.
  await screen.rerender(<WebFrame page={{ url: game }} />);
  expect(findProps(/^WebView$/).geolocationEnabled).toBe(false);
  ask.mockRestore();
});

test("posts a form in each platform's way, and can go back", async () => {
  const ref = createRef<WebFrameHandle>();
  const { phone } = await show({ ref, page: { url: game, form: "a=1&b=x%20y" } });
  const headers = { "Content-Type": "application/x-www-form-urlencoded" };
  // On Android, spreading `false` adds nothing, so the expected source has no `headers` key there.
  expect(phone().source).toEqual({
    uri: game,
    method: "POST",
    body: "a=1&b=x%20y",
    ...(Platform.OS === "ios" && { headers }),
  });
  // The frame knows of no earlier page until the view reports one. The result tells the caller
  // whether the frame went back; this first call doesn't reach the view.
  expect(ref.current?.goBack()).toBe(false);
  phone().onNavigationStateChange({ canGoBack: true });
  expect(ref.current?.goBack()).toBe(true);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test("posts a message to the page itself, not to a site that it has navigated to", async () => {
  const ref = createRef<WebFrameHandle>();
  await show({ ref });
  ref.current?.post({ token: "secret" }, "https://game.test");
  const [script] = injectJavaScript.mock.lastCall ?? [];
  const postMessage = jest.fn();
  for (const origin of ["https://evil.test", "https://game.test"]) {
    // Runs the injected script with a `window` and `location` of the test's own, once for each
    // site. Only the run whose origin matches the target may post.
    new Function("window", "location", String(script))({ postMessage }, { origin });
  }
  expect(postMessage.mock.calls).toEqual([[{ token: "secret" }, "https://game.test"]]);
});
