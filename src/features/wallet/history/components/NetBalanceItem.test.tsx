/*
 * Checks that a row of the net deposits follows the incognito setting while it is on the screen.
 */
import { act } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { renderWith } from "~tests/renderWith";
import { NetBalanceItem } from "./NetBalanceItem";

test("what was paid is hidden where the player wants it so", () => {
  const incognito = new IncognitoController();
  const entry = { date: 1, documentId: 7, inAmount: new Decimal(84), typeName: "Deposit" };
  const view = renderWith([incognito], <NetBalanceItem entry={entry} />);
  view.getByText(/84\.00/);
  // Switched after the first render, so the row has to react to the change by itself.
  act(() => incognito.setIncognito(true));
  // Looks for the bare digits, so that an amount in another format would be found too.
  expect(view.queryByText(/84/)).toBeNull();
  view.getByText("***");
});
