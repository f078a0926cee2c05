import type { Crashlytics } from "@react-native-firebase/crashlytics";
import { log } from "@/core/diagnostics/log";
import type { OutsideServices } from "./outsideServices";

/** Unlike mere statistics, an error doesn't wait until the phone has time. */
const firebase = () => import("@react-native-firebase/crashlytics");

type Library = Awaited<ReturnType<typeof firebase>>;

const tell = (action: (library: Library, crashlytics: Crashlytics) => unknown) =>
  firebase()
    .then((library) => action(library, library.getCrashlytics()))
    .catch((error) => log("crash reports", `Not told: ${error}`));

/** Firebase Crashlytics. The end of the app's native side it notices by itself. */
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
