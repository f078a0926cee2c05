import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { resolveCmsImageUrl } from "@/core/content/cmsImages";
import { objectsOf } from "@/core/parsing/listOf";
import { asInteger, toText } from "@/core/parsing/singleValues";

/** A card or an account that the backend remembers for the player. */
export interface SavedPaymentWallet {
  readonly id: number;
  readonly logoUrl: string;
  /** Id of its payment method; 0 if unknown. */
  readonly paymentId: number;
  /** The card's or account's number or name, as players know it. */
  readonly walletId: string;
}

/** For each partner: the CMS's id of a method → the ids that the backend uses for it. */
const backendIds: Readonly<Record<number, Readonly<Record<number, readonly number[]>>>> = {
  1: {
    47: [91, 97, 98, 99, 60],
    67: [88, 89],
    68: [95, 96],
    70: [68, 94, 1427, 1554, 1084, 1132],
    366: [621, 1978],
    367: [92, 93],
    373: [184, 192, 236, 237],
    1026: [104, 105],
    1433: [67, 731, 732, 783, 784],
    1468: [575, 1052],
  },
};

export const readSavedPaymentWallets = ({ data: { details } }: Pick<CustomCorvexAnswer, "data">) =>
  objectsOf(details).map(parseSavedPaymentWallet);

function parseSavedPaymentWallet(item: JsonObject): SavedPaymentWallet {
  const partnerId = siteConfig().partner.id;
  const methods = Object.entries(backendIds[partnerId] ?? {});
  const [known] =
    methods.find(([, ids]) => ids.includes(asInteger(item.PaymentSystemId) ?? 0)) ?? [];
  const paymentId = Number(known ?? 0);
  return {
    id: asInteger(item.Id) ?? 0,
    logoUrl: resolveCmsImageUrl(`/content/images/payments/custom/${partnerId}/${paymentId}.png`),
    paymentId,
    walletId: toText(item.WalletId),
  };
}
