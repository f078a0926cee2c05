import { requireNativeModule } from "expo";
import { File, Paths } from "expo-file-system";

/** The app's next version, as it lies on the phone. There is one at most. */
export interface UpdatePackage {
  /** Takes the place of what lay there. `append` fails where the phone has no room. */
  begin(): { append(bytes: Uint8Array): void; end(): void };
  readEnd(length: number): Uint8Array;
  /** Whether it would replace this app, and not bring another. Android itself compares who signed both. */
  isThisApp(): Promise<boolean>;
  delete(): void;
  /** Asks the player whether the phone may install it. */
  install(): Promise<void>;
}

const findFile = () => new File(Paths.document, "app.apk");

/** Our own part of the native app: see `modules/phone/`. */
const load = () =>
  requireNativeModule<{ isThisApp(file: string): Promise<boolean> }>("UpdatePackage");

/** Lets the installer read a file of the app's own. */
const grantReading = 1;

export const updatePackage: UpdatePackage = {
  begin() {
    const file = findFile();
    file.create({ overwrite: true });
    const handle = file.open();
    return { append: (bytes) => handle.writeBytes(bytes), end: () => handle.close() };
  },

  readEnd(length) {
    const handle = findFile().open();
    try {
      const size = handle.size ?? 0;
      handle.offset = Math.max(0, size - length);
      return handle.readBytes(Math.min(size, length));
    } finally {
      handle.close();
    }
  },

  isThisApp: () => load().isThisApp(findFile().uri),

  delete() {
    const file = findFile();
    if (file.exists) file.delete();
  },

  async install() {
    // iPhones haven't got it.
    const { startActivityAsync } = await import("expo-intent-launcher");
    await startActivityAsync("android.intent.action.VIEW", {
      data: findFile().contentUri,
      type: "application/vnd.android.package-archive",
      flags: grantReading,
    });
  },
};
