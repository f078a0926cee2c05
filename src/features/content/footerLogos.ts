import { siteConfig } from "@/core/config/siteConfig";
import type { CmsSettings } from "@/core/content/CmsSettings";
import { type CmsLicencesModel, cmsLicences } from "@/core/content/cmsLicences";

/**
 * The logos in the footer: of third parties, such as regulators, or of payment methods. If the site's
 * editors have listed none, returns the logo from the site's settings.
 */
export function footerLogos(
  settings: CmsSettings | undefined,
  isPayment: boolean,
): readonly CmsLicencesModel[] {
  const logos = (settings?.footer.licences ?? []).filter((logo) => logo.isPayment === isPayment);
  if (logos.length > 0) return logos;
  const { licences, licensePaymentsSystem } = siteConfig().partner;
  return cmsLicences({ licences: [isPayment ? licensePaymentsSystem : licences] }, "partner");
}
