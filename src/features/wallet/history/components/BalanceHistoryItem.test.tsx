/*
 * Renders a balance item from raw backend fields and checks the text that names the movement.
 */
import { expect, test } from "vitest";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { renderWith } from "~tests/renderWith";
import { readBalanceHistory } from "../BalanceHistoryEntry";
import { BalanceHistoryItem } from "./BalanceHistoryItem";

// Both cases have the same game and payment system, so only the product decides: 2 shows the game,
// 1 leaves it out.
test.each([
  [1, "Deposit Velmo"],
  [2, "Deposit Copper Comet · Velmo"],
])("a movement of product %i names what it went through", (ProductCategoryId, text) => {
  const names = { DocumentTypeName: "Deposit", Game: "Copper Comet", PaymentSystemName: "Velmo" };
  const [entry] = readBalanceHistory([{ ...names, ProductCategoryId }]);
  const view = renderWith([new IncognitoController()], <BalanceHistoryItem entry={entry!} />);
  expect(view.getByTestId("BalanceHistoryItem_operationName_Deposit").textContent).toBe(text);
  view.unmount();
});
