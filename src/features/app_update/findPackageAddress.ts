import { currentFlavor } from "@/core/brand/currentFlavor";
import { siteConfig } from "@/core/config/siteConfig";

/** Where the brand's newest package lies: where the site says, or at its place on the packages' host. */
export function findPackageAddress(host: string): string {
  const { name } = currentFlavor();
  return siteConfig().platforms.android.updateUrl || `${host}/pelmaro/${name}/${name}.apk`;
}
