/*
 * Follows an order from the tap on an item's card to the command that reaches the backend, with a
 * real `LoyaltyController` on a fake backend and player. It also checks that an open question
 * vanishes when the player is forgotten.
 */
import { fireEvent, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setTexts } from "@/core/localization/translate";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { LoyaltyController } from "../../LoyaltyController";
import { ExchangeShopItemCard } from "./ExchangeShopItemCard";

test("whoever taps twice is asked once, with what they have, and nobody in another player's place", () => {
  setCurrentUserId("1001");
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const audience = { revision: 0, addListener: () => () => undefined };
  const loyalty = new LoyaltyController(backend, player, audience, () => {});
  loyalty.start();
  const price = new Decimal(500);
  const item = { id: "1", title: "Scarf", description: "", image: "", type: "all", price } as const;
  renderWith([loyalty], <ExchangeShopItemCard item={item} place="" />);
  const tap = () => fireEvent.click(screen.getByRole("button"));
  setTexts({ LOYALTY_PROGRAM: { " EXCHANGE_SHOP_SHOW_ALERT_SUBTITLE": "{price} of {points}" } });
  tap();
  tap();
  // The first number is the item's price, and the second the player's points, which are 0 in this
  // test.
  expect(alertQueue.alerts[0]?.subtitle).toBe("500 of 0");
  // Confirms every question that is open, and answers each order before the next. A second
  // question from the second tap would thus send a second command, and the expectation below would
  // fail.
  while (alertQueue.alerts[0]) {
    const [question] = alertQueue.alerts;
    alertQueue.close(question);
    question.actions[0]?.onPressed?.();
    backend.answer("CREATE_SHOP_ORDER");
  }
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["create_shop_order"]);
  // Opens a new question, which `forget` then has to close.
  tap();
  player.forget();
  expect(alertQueue.alerts).toEqual([]);
  toastQueue.reset();
  loyalty.dispose();
});
