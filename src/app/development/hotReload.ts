import { Preferences } from "@/core/platform/Preferences";
import { reloadStore } from "@/core/platform/reloadStore";
import { every } from "@/core/time/timers";
import { App } from "../App";
import { persistNavigation } from "./persistNavigation";

declare global {
  /**
   * What the bundler's runtime knows of React. It updates a saved module in place if all that it exports are
   * components; otherwise the modules that import it. When no component stops that on its way up to the entry
   * point, it reloads the app.
   */
  var __ReactRefresh: { isLikelyComponentType(value: unknown): boolean } | undefined;
}

/** A class without methods looks like a component to React. Pages would go on with instances of the old one. */
const isPlainClass = (value: unknown) =>
  typeof value === "function" &&
  Object.getOwnPropertyDescriptor(value, "prototype")?.writable === false &&
  !value.prototype.isReactComponent;

/**
 * App has started the controllers, and they keep running. Updated in place, it would start a second set, and
 * pages would look controllers up by a class that none of them has. So an update that gets as far reloads the app.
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
