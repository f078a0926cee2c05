import { Refusal } from "../Refusal";
import type { Feature } from "./allFeatures";

/** Letters that arrive as the bytes they stand for: no more than 127. */
const toText = (bytes: readonly number[]) => String.fromCharCode(...bytes);

/** As long as phones take it for a package: nothing, and the end of an archive that has nothing in it. */
const size = 0x100000;
const archiveEnd = toText([0x50, 0x4b, 5, 6, ...Array(12).fill(0), 0, 0, 0x10, 0, 0, 0]);
const writePackage = () => "-".repeat(size) + archiveEnd;

/**
 * The packages of newer versions. The site says which of them it offers: "platforms.android.update_url".
 * Beside these two, all are missing.
 */
export const appUpdate: Feature = (world) => {
  world.route("GET", "/packages/whole.apk", () => writePackage());
  world.route("GET", "/packages/cut-short.apk", () => writePackage().slice(0, size / 2));
  world.route("GET", "/packages/:name", () => {
    throw new Refusal(404, "Not found");
  });
};
