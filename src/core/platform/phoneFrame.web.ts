/** Larger than any phone, also in landscape. */
const wideWindow = "(min-width: 600px) and (min-height: 500px), (min-width: 1000px)";

/**
 * In a wide window, shows the app in a frame of a phone's size, unless the address has `?wide`. Returns
 * false if the app should use the window itself.
 */
export function showPhoneFrame(): boolean {
  // A browser's own scrollbars are white, also on dark pages. `colorScheme` would darken them, too, but
  // turn the transparent frames of games white.
  document.documentElement.style.scrollbarColor = "#8889 transparent";
  const isWanted = !new URLSearchParams(location.search).has("wide");
  if (!isWanted || !matchMedia(wideWindow).matches) return false;
  const frame = document.createElement("iframe");
  // The query makes it another address: browsers refuse to nest a page in itself.
  Object.assign(frame, { src: "?phone", title: document.title });
  frame.style.cssText = `position: fixed; inset: 0; margin: auto; width: min(390px, 100%);
    height: min(844px, 100%); border: 0; border-radius: 24px`;
  document.body.style.background = "#45434d";
  document.body.append(frame);
  // A click beside the frame must not take the focus from it.
  addEventListener("mousedown", (event) => event.preventDefault());
  // Makes the debug bridge reachable from the outer window's console.
  Object.defineProperty(window, "rivolo", { get: () => frame.contentWindow?.rivolo });
  return true;
}
