import type { WebFrameProps } from "./WebFrameProps";

const bridge = `
  window.callApp = (name, value) => {
    const text = JSON.stringify({ name, value });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, "*");
  };
  addEventListener("error", ({ target, message }) => {
    if (target !== window) callApp("frame.error", target.src || target.href);
    else callApp("frame.console", { level: "error", text: message });
  }, true);`;

const consoleWatch = `
  for (const level of ["debug", "log", "info", "warn", "error"]) {
    const write = console[level];
    console[level] = (...parts) => {
      write.apply(console, parts);
      callApp("frame.console", { level, text: parts.join(" ") });
    };
  }`;

const cameraRefusal = `
  if (navigator.mediaDevices) {
    navigator.mediaDevices.getUserMedia = () =>
      Promise.reject(new DOMException("Refused", "NotAllowedError"));
  }`;

/** Has to run before the page's own scripts. A second run changes nothing. */
export function buildPageScript({ onConsole, allowsCamera }: WebFrameProps): string {
  const parts = [bridge, onConsole && consoleWatch, !allowsCamera && cameraRefusal];
  return `if (!window.callApp) {${parts.filter(Boolean).join("")}\n}`;
}

/** Puts elements before all others, where they don't keep the page from its declared mode. */
export function addToHead(html: string, elements: string): string {
  const start = /^\s*(?:<!doctype[^>]*>)?\s*(?:<html[^>]*>)?\s*(?:<head\b[^>]*>)?/i;
  return html.replace(start, (found) => found + elements);
}
