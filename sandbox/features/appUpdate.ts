import { Refusal } from "../Refusal";
import type { Feature } from "./allFeatures";

/** Only for codes up to 127: in UTF-8, higher ones would become several bytes. */
const toText = (bytes: readonly number[]) => String.fromCharCode(...bytes);

/**
 * A fake package: padding, then the end of an empty ZIP archive. The app takes it for complete, since
 * the length stated in that end is right.
 */
const size = 0x100000;
const archiveEnd = toText([0x50, 0x4b, 5, 6, ...Array(12).fill(0), 0, 0, 0x10, 0, 0, 0]);
const writePackage = () => "-".repeat(size) + archiveEnd;

/**
 * Packages of newer app versions: a complete one, and one that ends too early. All others return 404.
 * The site's setting "platforms.android.update_url" says which one is offered.
 */
export const appUpdate: Feature = (world) => {
  world.route("GET", "/packages/whole.apk", () => writePackage());
  world.route("GET", "/packages/cut-short.apk", () => writePackage().slice(0, size / 2));
  world.route("GET", "/packages/:name", () => {
    throw new Refusal(404, "Not found");
  });
};
