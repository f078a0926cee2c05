import type { Feature } from "./allFeatures";

/**
 * A package of the next app version, which no phone could install. The site's setting
 * "platforms.android.update_url" offers it.
 */
export const appUpdate: Feature = (world) => {
  world.route("GET", "/packages/newest.apk", () => "-".repeat(0x100000));
};
