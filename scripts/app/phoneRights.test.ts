/*
 * Compares the permissions in the dependencies' Android manifests with those that the app uses or
 * blocks, and lists the rest as a failure.
 */
import { existsSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import config from "../../app.config";
import { dependencies } from "../../package.json";

/** What the app needs for itself, for pictures and documents, for messages, its lock, and clicks that are felt. */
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

test("no library brings the app a right that it has no use for", () => {
  // The names come from package.json, so a new dependency is covered without a change here.
  const manifests = Object.keys(dependencies)
    .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter((path) => existsSync(path))
    .map((path) => readFileSync(path, "utf8"));
  // The pattern needs android:name as the first attribute of the tag; further attributes may
  // follow it.
  const brought = manifests.flatMap((text) =>
    [...text.matchAll(/<uses-permission\s+android:name="([^"]+)"/g)].map(([, name]) => name),
  );
  expect(brought).toContain("android.permission.USE_BIOMETRIC");
  // To accept a new permission, add it to the list above if the app needs it, or else to
  // blockedPermissions in the app's configuration.
  const known = new Set<string | undefined>([...used, ...config.android.blockedPermissions]);
  expect(brought.filter((name) => !known.has(name))).toEqual([]);
});
