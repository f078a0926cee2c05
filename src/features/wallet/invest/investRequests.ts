/*
 * Defines the commands that the investment book sends and the prompts for orders whose outcome is
 * unknown. Requests without variable parts are constants, the others are built from an id, a
 * currency or an amount. Both prompts share one way back to the list of active investments.
 */
import type { Decimal } from "decimal.js";
import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import { offersCurrency } from "./InvestBookTab";
import type { InvestmentItem } from "./InvestmentItem";

export const collectionsRequest: Command = {
  command: "halvenor_get_book_collections",
  params: { currency: offersCurrency },
  rid: "GET_BOOK_COLLECTIONS",
};

export const investmentsRequest: Command = {
  command: "halvenor_get_invest_book_investments",
  params: {},
  rid: "GET_MY_ACTIVE_INVESTMENTS",
};

export const buildCollectionRefreshRequest = (collectionId: number): Command => ({
  command: "halvenor_get_invest_book_collection",
  params: { currency: offersCurrency, collection_id: collectionId },
  rid: "UPDATE_COLLECTION",
});

/**
 * `toFixed()` without an argument writes all digits and no exponent: 1e21 is sent as
 * "1000000000000000000000", where `toString()` would give "1e+21".
 */
export const buildInvestRequest = (
  collectionId: number,
  currency: string,
  amount: Decimal,
): Command => ({
  command: "halvenor_get_invest_book_invest",
  params: { currency, amount: amount.toFixed(), collection_id: collectionId },
  rid: "GET_INVEST_BOOK_INVEST",
});

/**
 * The id and the currency come from the investment itself, not from `offersCurrency`, so a sale is
 * in the currency that the item carries.
 */
export const buildBurnOutRequest = (
  { collectionId, currency }: InvestmentItem,
  amount: Decimal,
): Command => ({
  command: "halvenor_invest_book_take_invest",
  params: { collection_id: collectionId, amount: amount.toNumber(), currency },
  rid: "BURN_OUT_INVESTMENT",
});

/**
 * Spread into both prompts below, which add only their own title and question.
 */
const investments = {
  listName: "INVEST_BOOK.MY_ACTIVE_INVESTMENTS.TITLE",
  openList: () => {
    // For an order whose outcome is unknown: reopens the list that the sale started from.
    closePage("BurnOutSheet");
    // Closed before it is opened again, so that the list doesn't end up on top of its older self.
    closePage("ActiveInvestmentsPage");
    openPage("ActiveInvestmentsPage");
  },
};

export const investPrompt: UnknownOutcomePrompt = {
  title: "INVEST_BOOK.DOUBT.INVEST",
  question: "INVEST_BOOK.DOUBT.INVEST_AGAIN",
  ...investments,
};

export const burnOutPrompt: UnknownOutcomePrompt = {
  title: "INVEST_BOOK.DOUBT.BURN_OUT",
  question: "INVEST_BOOK.DOUBT.BURN_OUT_AGAIN",
  ...investments,
};
