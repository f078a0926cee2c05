import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { CmsLogosController } from "@/features/content/CmsLogosController";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";

/** The logo that the site's editors have chosen, or else the brand's. */
export const SiteLogo = () => (
  <BrandLogo
    picture={useController(CmsLogosController, ({ logo }) => logo) || siteConfig().partner.logo}
  />
);
