import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { runningPlatform } from "@/core/platform/runningPlatform";
import type { PaymentSystemModel } from "./PaymentSystemModel";

/** The backend offers it, but the app has no form for it. */
const webOnlyId = 16112;

/** Tokens, which only builds for real money know. */
const tokenId = 9118;

/** What the player can pay with: what the backend offers and the content service describes. */
export function buildPaymentSystemList(
  catalogue: readonly PaymentSystemModel[],
  offeredIds: readonly number[],
): readonly PaymentSystemModel[] {
  const blocked = siteConfig().payments.blockedPayments[runningPlatform];
  const hidden = new Set([webOnlyId, ...(Array.isArray(blocked) ? blocked.map(Number) : [])]);
  if (!buildSettings.realMoneyGamingEnabled) hidden.add(tokenId);
  return offeredIds
    .filter((id) => !hidden.has(id))
    .flatMap((id) => catalogue.find(({ paymentId }) => paymentId === id) ?? [])
    .sort((a, b) => a.order - b.order);
}
