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

/** At the source, where a page would find what only the object before it had lost. */
const cameraRefusal = `
  const { getPrototypeOf } = Object;
  if (navigator.mediaDevices) {
    getPrototypeOf(navigator.mediaDevices).getUserMedia = () =>
      Promise.reject(new DOMException("Refused", "NotAllowedError"));
  }
  delete getPrototypeOf(navigator).getUserMedia;
  delete getPrototypeOf(navigator).webkitGetUserMedia;`;

/** Likewise. A page may wait for the answer. */
const locationRefusal = `
  const places = navigator.geolocation && Object.getPrototypeOf(navigator.geolocation);
  const refuse = (_onFound, onRefused) => {
    setTimeout(() => onRefused?.({ code: 1, PERMISSION_DENIED: 1, message: "Refused" }));
    return 0;
  };
  if (places) places.getCurrentPosition = places.watchPosition = refuse;`;

/**
 * Has to run before the page's own scripts. A second run changes nothing. `isTrusted` is the
 * condition by which the page itself tells whether the frame trusts it. A page that begins says
 * `startWord` and its address.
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

/** The same script, for those alone who may know what it holds. */
export function guardScript(
  script: string,
  frame: WebFrameProps,
  isTrusted = isTrustedHere(frame),
): string {
  return `if (${frame.trustsEveryone ? "true" : isTrusted}) {\n${script}\n}`;
}

/** Puts elements before all others, where they don't keep the page from its declared mode. */
export function addToHead(html: string, elements: string): string {
  const start = /^\s*(?:<!doctype[^>]*>)?\s*(?:<html[^>]*>)?\s*(?:<head\b[^>]*>)?/i;
  return html.replace(start, (found) => found + elements);
}
