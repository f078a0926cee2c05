import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** The partner's crypto exchange; empty where this build has none. */
const exchangeUrl = () => process.env.EXPO_PUBLIC_CRYPTO_EXCHANGE_URL ?? "";

/** Its name for players; empty without one. */
export const exchangeHost = (): string =>
  URL.canParse(exchangeUrl()) ? new URL(exchangeUrl()).host : "";

/** Leads there from this site. */
export const exchangeLink = (): string =>
  `${exchangeUrl()}/?refId=${siteConfig().partner.id}&lang=${languageCodeFor("short")}`;
