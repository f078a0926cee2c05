import { requireNativeModule } from "expo";
import { Directory } from "expo-file-system";

/** Our own native module: see `modules/phone/`. */
interface WebTraces {
  /** The folder of photos taken for web pages. Android only: iPhones delete them themselves. */
  readonly photoFolder?: string | null;
  forgetSites(): Promise<void>;
}

const load = () => requireNativeModule<WebTraces>("WebTraces");

/** Deletes the cookies and storage of all web pages in the app. */
export const clearBrowsingData = (): Promise<void> => load().forgetSites();

/** Deletes the photos and videos that were taken for a web page. */
export function deletePagePhotos() {
  const { photoFolder } = load();
  if (!photoFolder) return;
  for (const file of new Directory(photoFolder).list()) {
    if (/^(?:image|video)-/.test(file.name)) file.delete();
  }
}
