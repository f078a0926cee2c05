/*
 * Builds the commands for collections, points, purchases and payouts, without sending them.
 * Purchases and points are addressed by partner, while a payout names only the card and the
 * service. The saved cards are asked for with the same service number that the payout uses, so the
 * two stay in step.
 */
import type { Decimal } from "decimal.js";
import type { Command } from "@/core/backend/protocol";
import type { NftPartnerCollection } from "./NftPartnerCollection";

export const buildVimboCollectionsCommand = (partnerId: number): Command => ({
  command: "vimbo_get_partner_collections",
  params: { partner_id: partnerId },
  rid: "VIMBO_GET_PARTNER_COLLECTIONS",
});

export const buildMerovaneCollectionsCommand = (partnerId: number): Command => ({
  command: "merovane_get_partner_collections",
  params: { partner_id: partnerId },
  rid: "VIMBO_GET_PARTNER_COLLECTIONS",
});

export const buildGetClientRewardsCommand = (partnerId: number): Command => ({
  command: "get_client_rewards",
  params: { usage: 1, nft_partner_id: partnerId },
  rid: "GET_CLIENT_REWARDS",
});

/**
 * Orders exactly one NFT and sends the price that the given collection carries as the amount.
 */
export const buildBuyNftCommand = (
  partnerId: number,
  { collectionId, price }: Pick<NftPartnerCollection, "collectionId" | "price">,
): Command => ({
  command: "buy_nft",
  params: {
    nft_partner_id: partnerId,
    collection_id: collectionId,
    amount: price.toNumber(),
    count: 1,
  },
  rid: "BUY_NFT",
});

/** The backend's number for paying out points. */
const payoutService = 17935;

export const savedWalletFieldsNftRequest: Command = {
  command: "get_saved_wallet_fields",
  params: { service_id: payoutService, payment_type: "withdraw", for_product: "casino" },
  rid: "GET_SAVED_WALLET_FIELDS_NFT",
};

/**
 * Whole amounts go out without decimals and others with two: 12 becomes "12", and 12.5 becomes
 * "12.50".
 */
export const buildNftWithdrawCommand = (cardId: number, amount: Decimal): Command => ({
  command: "withdraw_v2",
  params: {
    amount: amount.toFixed(amount.isInteger() ? 0 : 2),
    payee: { forProduct: "casino", cardId },
    service: payoutService,
  },
  rid: "MAKE_WITHDRAWAL",
});
