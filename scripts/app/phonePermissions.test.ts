/*
 * Reads the Android manifests of the installed dependencies and fails if one requests a permission
 * that the app neither uses nor blocks.
 */
import { existsSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import config from "../../app.config";
import { dependencies } from "../../package.json";

/**
 * Android permissions that the app uses: for the network, pictures and documents, notifications, its
 * lock and haptic feedback.
 */
const used = [
  "INTERNET",
  "ACCESS_NETWORK_STATE",
  "ACCESS_WIFI_STATE",
  "CAMERA",
  "READ_EXTERNAL_STORAGE",
  "WRITE_EXTERNAL_STORAGE",
  "POST_NOTIFICATIONS",
  "RECEIVE_BOOT_COMPLETED",
  "WAKE_LOCK",
  "USE_BIOMETRIC",
  "USE_FINGERPRINT",
  "VIBRATE",
].map((name) => `android.permission.${name}`);

test("no library adds a permission that the app doesn't use", () => {
  // Many packages have no Android code, and so no manifest at this path. Only direct dependencies
  // are looked at.
  const manifests = Object.keys(dependencies)
    .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter((path) => existsSync(path))
    .map((path) => readFileSync(path, "utf8"));
  const brought = manifests.flatMap((text) =>
    [...text.matchAll(/<uses-permission\s+android:name="([^"]+)"/g)].map(([, name]) => name),
  );
  // Shows that manifests were found and the pattern still matches; with an empty list, the last
  // check would prove nothing.
  expect(brought).toContain("android.permission.USE_BIOMETRIC");
  // Blocked permissions may be requested by a library, as the app's configuration already names
  // them.
  const known = new Set<string | undefined>([...used, ...config.android.blockedPermissions]);
  expect(brought.filter((name) => !known.has(name))).toEqual([]);
});
