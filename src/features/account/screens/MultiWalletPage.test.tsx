/*
 * Renders the wallet page for a player whose profile has a currency, and counts how often the
 * profile is asked for again, depending on the main currency.
 */
import { expect, test } from "vitest";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { MultiWalletPage } from "./MultiWalletPage";

// Each row gives the main currency and the expected number of reloads.
test.each([
  ["EUR", 1],
  ["", 0],
])(
  "an empty list of accounts, with %j as the main one, is asked for again %i times",
  (parent, count) => {
    const player = new FakePlayer();
    // Set before the controller and the page exist, so they see it from the start.
    setParentCurrency(parent);
    player.load({ currency: "KZQ" });
    const session = sessionOf(player);
    const accounts = new ChildSessionController(new FakeBackend(), session);
    renderWith(
      [session, accounts, new IncognitoController()],
      <MultiWalletPage name="MultiWalletPage" arguments={undefined} close={() => {}} />,
    );
    // The exact number also catches a page that keeps asking.
    expect(player.reloads).toBe(count);
  },
);
