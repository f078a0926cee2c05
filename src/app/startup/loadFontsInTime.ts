import { loadAsync } from "expo-font";
import { log } from "@/core/diagnostics/log";
import { after } from "@/core/time/timers";
import { fonts } from "../fonts";

const timeout = 1000;

/** Resolves once the fonts are loaded. If they're late or missing, the app only looks plainer. */
export const loadFontsInTime = (load = loadAsync): Promise<void> =>
  new Promise((resolve) => {
    const stopWaiting = after(timeout, resolve);
    load(fonts)
      .catch((error) => log("fonts", `Not loaded: ${error}`))
      .then(resolve)
      .finally(stopWaiting);
  });
