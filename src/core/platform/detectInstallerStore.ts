import { getInstallerPackageNameSync } from "react-native-device-info";

const stores = {
  "com.android.vending": "googlePlay",
  "com.huawei.appmarket": "huaweiAppGallery",
  "com.amazon.venezia": "amazonAppstore",
  "com.sec.android.app.samsungapps": "samsungGalaxyStore",
} as const;

/** "sideload": from none of the stores that we know. */
export type InstallerStore = (typeof stores)[keyof typeof stores] | "sideload";

/** From where the app came onto this phone. */
export function detectInstallerStore(): InstallerStore {
  const name = getInstallerPackageNameSync();
  return Object.hasOwn(stores, name) ? stores[name as keyof typeof stores] : "sideload";
}
