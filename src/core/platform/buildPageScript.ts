import { isTrustedHere } from "./frameTrust";
import type { WebFrameProps } from "./WebFrameProps";

const bridge = (startWord: string) => `
  const phone = window.ReactNativeWebView || window.webkit?.messageHandlers?.ReactNativeWebView;
  window.callApp = (name, value) => {
    const text = JSON.stringify({ name, value });
    if (phone) phone.postMessage(text);
    else window.parent.postMessage(text, "*");
  };
  addEventListener("error", ({ target, message }) => {
    if (target !== window) callApp("frame.error", target.src || target.href);
    else callApp("frame.console", { level: "error", text: message });
  }, true);
  if (window === window.top) callApp(${JSON.stringify(startWord)}, location.href);`;

const consoleWatch = `
  for (const level of ["debug", "log", "info", "warn", "error"]) {
    const write = console[level];
    console[level] = (...parts) => {
      write.apply(console, parts);
      callApp("frame.console", { level, text: parts.join(" ") });
    };
  }`;

/**
 * Blocks camera and microphone. Overrides the prototypes' methods: if only the object's own were
 * replaced, a page could still reach the originals.
 */
const cameraRefusal = `
  const { getPrototypeOf } = Object;
  if (navigator.mediaDevices) {
    getPrototypeOf(navigator.mediaDevices).getUserMedia = () =>
      Promise.reject(new DOMException("Refused", "NotAllowedError"));
  }
  delete getPrototypeOf(navigator).getUserMedia;
  delete getPrototypeOf(navigator).webkitGetUserMedia;`;

/**
 * Blocks the player's location: overrides the methods of `navigator.geolocation`. Calls the error
 * callback, since a page may wait for it.
 */
const locationRefusal = `
  const places = navigator.geolocation && Object.getPrototypeOf(navigator.geolocation);
  const refuse = (_onFound, onRefused) => {
    setTimeout(() => onRefused?.({ code: 1, PERMISSION_DENIED: 1, message: "Refused" }));
    return 0;
  };
  if (places) places.getCurrentPosition = places.watchPosition = refuse;`;

/**
 * The script that connects a page with the app: it defines `callApp`, and blocks the camera and the
 * location where the page may not use them. Must run before the page's own scripts; a second run does
 * nothing.
 *
 * `isTrusted` is a JavaScript condition, by which the page itself checks whether the frame trusts it.
 * When a page begins to load, it sends its address as a message named `startWord`.
 */
export function buildPageScript(
  frame: WebFrameProps,
  isTrusted = isTrustedHere(frame),
  startWord = "frame.start",
): string {
  const { onConsole, allowsCamera, allowsLocation, earlyScript } = frame;
  const parts = [
    bridge(startWord),
    onConsole && consoleWatch,
    `if (!(${allowsCamera ? isTrusted : "false"})) {${cameraRefusal}\n}`,
    `if (!(${allowsLocation ? isTrusted : "false"})) {${locationRefusal}\n}`,
    earlyScript && guardScript(earlyScript, frame, isTrusted),
  ];
  return `if (!window.callApp) {${parts.filter(Boolean).join("\n")}\n}`;
}

/** Wraps a script so that it only runs on sites that the frame trusts. */
export function guardScript(
  script: string,
  frame: WebFrameProps,
  isTrusted = isTrustedHere(frame),
): string {
  return `if (${frame.trustsEveryone ? "true" : isTrusted}) {\n${script}\n}`;
}

/**
 * Inserts elements at the start of the head. Before the doctype, they'd switch the page to quirks mode.
 */
export function addToHead(html: string, elements: string): string {
  const start = /^\s*(?:<!doctype[^>]*>)?\s*(?:<html[^>]*>)?\s*(?:<head\b[^>]*>)?/i;
  return html.replace(start, (found) => found + elements);
}
