import { siteConfig } from "@/core/config/siteConfig";
import type { CmsSettings } from "@/core/content/CmsSettings";
import { type CmsLicencesModel, cmsLicences } from "@/core/content/cmsLicences";

/** The logos of partners, or of ways to pay. Where the editors name none, the site's own. */
export function footerLogos(
  settings: CmsSettings | undefined,
  isPayment: boolean,
): readonly CmsLicencesModel[] {
  const logos = (settings?.footer.licences ?? []).filter((logo) => logo.isPayment === isPayment);
  if (logos.length > 0) return logos;
  const { licences, licensePaymentsSystem } = siteConfig().partner;
  return cmsLicences({ licences: [isPayment ? licensePaymentsSystem : licences] }, "partner");
}
