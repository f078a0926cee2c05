import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import { openInformationPage } from "@/core/navigation/pageOpeners";
import { isAddressAt } from "./isAddressAt";
import { isWebAddress } from "./isWebAddress";
import { openUrl } from "./openUrl";

/**
 * Opens a text of the site's editors by its place on the site, or an address: the partner's own
 * in a page of the app, others over it.
 */
export async function openWebPage(slugOrAddress: string, title?: string): Promise<void> {
  if (!isWebAddress(slugOrAddress)) {
    await openInformationPage(slugOrAddress, title);
  } else if (isAddressAt(slugOrAddress, [`*.${siteConfig().partner.baseUrl.trim()}`])) {
    await openPage("AppWebPage", { title: title ?? "", url: slugOrAddress });
  } else openUrl(slugOrAddress);
}
