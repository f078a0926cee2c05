/*
 * Sends events and the player's id and properties to Firebase. Each call goes through `tell`,
 * which returns without waiting and logs a rejected call, so callers never learn of a failure.
 */
import type { Analytics } from "@react-native-firebase/analytics";
import { log } from "@/core/diagnostics/log";
import { loadWhenIdle } from "./loadWhenIdle";
import type { OutsideServices } from "./outsideServices";

const firebase = loadWhenIdle(() => import("@react-native-firebase/analytics"));

type Library = Awaited<ReturnType<typeof firebase>>;

const tell = (action: (library: Library, analytics: Analytics) => unknown) =>
  firebase()
    .then((library) => action(library, library.getAnalytics()))
    .catch((error) => log("analytics", `Not told: ${error}`));

/** The former player's properties, each set to null to clear it. */
let known: Readonly<Record<string, null>> = {};

export const analyticsService: OutsideServices["analytics"] = {
  logEvent(name, parameters) {
    tell(({ logEvent }, analytics) => logEvent(analytics, name, parameters));
  },
  setUser(id, properties) {
    // The new values win over the nulls: after `{ a: "1" }`, a call with `{ b: "2" }` sends `{ a:
    // null, b: "2" }`, so nothing of the former player remains.
    const all = { ...known, ...properties };
    known = Object.fromEntries(Object.keys(properties).map((name) => [name, null]));
    tell(async ({ setUserId, setUserProperties }, analytics) => {
      await setUserId(analytics, id ?? null);
      await setUserProperties(analytics, all);
    });
  },
};
