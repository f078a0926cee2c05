/*
 * Follows one mounted button from an ordinary account, where a tap on the balance starts a
 * deposit, into one with a parent currency, where the same tap opens the wallets.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { watchPages } from "~tests/watchPages";
import { AppBarBalanceButton } from "./AppBarBalanceButton";

test("in another account, the balance leads to the way back, even if the site has no `multiwallet`", () => {
  const { opened } = watchPages();
  const player = new FakePlayer();
  player.load({ balance: 5, currency: "EUR" });
  renderWith([sessionOf(player), new IncognitoController()], <AppBarBalanceButton kind="sport" />);
  const tapBalance = () => {
    // The pattern ignores the currency, so the same helper works before and after the switch.
    fireEvent.click(screen.getByText(/5\.00/));
    return opened.at(-1)?.name;
  };
  expect(tapBalance()).toBe("DepositPage");
  // Set before the load: the button reads the parent currency in a session selector, and setting
  // it alone isn't a session change.
  setParentCurrency("EUR");
  act(() => player.load({ balance: 5, currency: "KZQ" }));
  expect(tapBalance()).toBe("MultiWalletPage");
});
