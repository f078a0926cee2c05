import { requireNativeModule } from "expo";
import { Directory } from "expo-file-system";

/** Our own part of the native app: see `modules/phone/`. */
interface WebTraces {
  /** Android's alone: iPhones clear up behind their camera. */
  readonly photoFolder?: string | null;
  forgetSites(): Promise<void>;
}

const load = () => requireNativeModule<WebTraces>("WebTraces");

/** Deletes the cookies of all sites in the app, and whatever else they have stored. */
export const clearBrowsingData = (): Promise<void> => load().forgetSites();

/** Deletes the photos and videos that were taken for a web page. */
export function deletePagePhotos() {
  const { photoFolder } = load();
  if (!photoFolder) return;
  for (const file of new Directory(photoFolder).list()) {
    if (/^(?:image|video)-/.test(file.name)) file.delete();
  }
}
