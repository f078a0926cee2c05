import type { Crashlytics } from "@react-native-firebase/crashlytics";
import { log } from "@/core/diagnostics/log";
import type { OutsideServices } from "./outsideServices";

/** Not deferred with `loadWhenIdle`, unlike analytics: an error is reported at once. */
const firebase = () => import("@react-native-firebase/crashlytics");

type Library = Awaited<ReturnType<typeof firebase>>;

const tell = (action: (library: Library, crashlytics: Crashlytics) => unknown) =>
  firebase()
    .then((library) => action(library, library.getCrashlytics()))
    .catch((error) => log("crash reports", `Not told: ${error}`));

/** Firebase Crashlytics. It detects native crashes by itself. */
export const crashReports: OutsideServices["crashReports"] = {
  startCollecting() {
    tell((library, crashlytics) => library.setCrashlyticsCollectionEnabled(crashlytics, true));
  },
  record(error, where) {
    tell((library, crashlytics) => {
      library.log(crashlytics, where);
      library.recordError(crashlytics, error instanceof Error ? error : new Error(String(error)));
    });
  },
};
