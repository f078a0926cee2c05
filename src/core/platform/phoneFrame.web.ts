/** Wider than any phone, be it on its side. */
const wideWindow = "(min-width: 600px) and (min-height: 500px), (min-width: 1000px)";

/**
 * In a wide window, the app runs in a frame as large as a phone; `?wide` leaves it the window. False:
 * the window is the app's own.
 */
export function showPhoneFrame(): boolean {
  const isWanted = !new URLSearchParams(location.search).has("wide");
  if (!isWanted || !matchMedia(wideWindow).matches) return false;
  const frame = document.createElement("iframe");
  // Browsers don't show a page within itself.
  Object.assign(frame, { src: "?phone", title: document.title });
  frame.style.cssText = `position: fixed; inset: 0; margin: auto; width: min(390px, 100%);
    height: min(844px, 100%); border: 0; border-radius: 24px`;
  document.body.style.background = "#45434d";
  document.body.append(frame);
  // Whoever clicks beside the phone goes on typing in it.
  addEventListener("mousedown", (event) => event.preventDefault());
  // For a developer's console, which looks into the window.
  Object.defineProperty(window, "rivolo", { get: () => frame.contentWindow?.rivolo });
  return true;
}
