import { requireNativeModule } from "expo";
import { File, Paths } from "expo-file-system";

/** The downloaded package of the app's next version. Only one is kept. */
export interface UpdatePackage {
  /** Replaces the last package. `append` throws if the phone is full. */
  begin(): { append(bytes: Uint8Array): void; end(): void };
  /** Whether the package is this app, and whole. Android itself compares the signatures. */
  isThisApp(): Promise<boolean>;
  delete(): void;
  /** Opens Android's installer, which asks the player. */
  install(): Promise<void>;
}

const findFile = () => new File(Paths.document, "app.apk");

/** Our own native module: see `modules/phone/`. */
const load = () =>
  requireNativeModule<{ isThisApp(file: string): Promise<boolean> }>("UpdatePackage");

/** Android's FLAG_GRANT_READ_URI_PERMISSION: lets the installer read our private file. */
const grantReading = 1;

export const updatePackage: UpdatePackage = {
  begin() {
    const file = findFile();
    file.create({ overwrite: true });
    const handle = file.open();
    return { append: (bytes) => handle.writeBytes(bytes), end: () => handle.close() };
  },

  isThisApp: () => load().isThisApp(findFile().uri),

  delete() {
    const file = findFile();
    if (file.exists) file.delete();
  },

  async install() {
    // Imported here, since iPhones don't have it.
    const { startActivityAsync } = await import("expo-intent-launcher");
    await startActivityAsync("android.intent.action.VIEW", {
      data: findFile().contentUri,
      type: "application/vnd.android.package-archive",
      flags: grantReading,
    });
  },
};
