import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** The partner's crypto exchange; empty where this build has none. */
const exchangeUrl = () => process.env.EXPO_PUBLIC_CRYPTO_EXCHANGE_URL ?? "";

/** The exchange's host name, as shown to players; empty if this build has none. */
export const exchangeHost = (): string =>
  URL.canParse(exchangeUrl()) ? new URL(exchangeUrl()).host : "";

/** A link to the exchange that says from which partner the player comes. */
export const exchangeLink = (): string =>
  `${exchangeUrl()}/?refId=${siteConfig().partner.id}&lang=${languageCodeFor("short")}`;
