/*
 * Translates the package name of the installing app into a store's short name. The result type is
 * derived from the table, so a new entry extends both.
 */
import { getInstallerPackageNameSync } from "react-native-device-info";

const stores = {
  "com.android.vending": "googlePlay",
  "com.huawei.appmarket": "huaweiAppGallery",
  "com.amazon.venezia": "amazonAppstore",
  "com.sec.android.app.samsungapps": "samsungGalaxyStore",
} as const;

/** "sideload": from no known store. */
export type InstallerStore = (typeof stores)[keyof typeof stores] | "sideload";

/** The store that installed the app. */
export function detectInstallerStore(): InstallerStore {
  const name = getInstallerPackageNameSync();
  // `hasOwn` keeps inherited names such as `toString` from passing as stores.
  return Object.hasOwn(stores, name) ? stores[name as keyof typeof stores] : "sideload";
}
