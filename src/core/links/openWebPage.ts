import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import { openInformationPage } from "@/core/navigation/pageOpeners";
import { isAddressAt } from "./isAddressAt";
import { isWebAddress } from "./isWebAddress";
import { openUrl } from "./openUrl";

/**
 * Opens an information page by its slug, or a URL: the partner's own in a page of the app, others in a
 * browser.
 */
export async function openWebPage(slugOrAddress: string, title?: string): Promise<void> {
  if (!isWebAddress(slugOrAddress)) {
    await openInformationPage(slugOrAddress, title);
  } else if (isAddressAt(slugOrAddress, [`*.${siteConfig().partner.baseUrl.trim()}`])) {
    await openPage("AppWebPage", { title: title ?? "", url: slugOrAddress });
  } else openUrl(slugOrAddress);
}
