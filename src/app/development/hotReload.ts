import { Preferences } from "@/core/platform/Preferences";
import { reloadStore } from "@/core/platform/reloadStore";
import { every } from "@/core/time/timers";
import { App } from "../App";
import { persistNavigation } from "./persistNavigation";

declare global {
  /**
   * React Fast Refresh, as the bundler uses it. It updates a saved module in place if all its exports
   * are components; otherwise the modules that import it. If that leads up to the entry point, it
   * reloads the app.
   */
  var __ReactRefresh: { isLikelyComponentType(value: unknown): boolean } | undefined;
}

/** A class without methods looks like a component to React. Pages would go on with instances of the old one. */
const isPlainClass = (value: unknown) =>
  typeof value === "function" &&
  Object.getOwnPropertyDescriptor(value, "prototype")?.writable === false &&
  !value.prototype.isReactComponent;

/**
 * Makes an update that reaches `App` reload the whole app. Updated in place, `App` would start a second
 * set of controllers beside the running one, and pages would no longer find theirs.
 */
function reloadAboveApp() {
  const refresh = globalThis.__ReactRefresh;
  if (!refresh) return;
  const { isLikelyComponentType } = refresh;
  refresh.isLikelyComponentType = (value) =>
    value !== App && !isPlainClass(value) && isLikelyComponentType(value);
}

reloadAboveApp();
persistNavigation(new Preferences(reloadStore));
// React's development build adds an entry for each render, and the browser keeps them all: 100 MB in a minute.
every(5000, () => performance.clearMeasures());
