import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import { openInformationPage } from "@/core/navigation/pageOpeners";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { isAddressAt } from "./isAddressAt";
import { isWebAddress } from "./isWebAddress";

/**
 * Opens a text of the site's editors by its place on the site, or an address: the partner's own
 * inside the app, others in the browser.
 */
export async function openWebPage(slugOrAddress: string, title?: string): Promise<void> {
  if (!isWebAddress(slugOrAddress)) {
    await openInformationPage(slugOrAddress, title);
  } else if (isAddressAt(slugOrAddress, [`*.${siteConfig().partner.baseUrl.trim()}`])) {
    await openPage("AppWebPage", { title: title ?? "", url: slugOrAddress });
  } else openExternalUrl(slugOrAddress);
}
