import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { NetBalanceHistoryController } from "../NetBalanceHistoryController";
import { NetDeposits } from "./NetDeposits";

test.each([
  [300, "NET_DEPOSIT"],
  [-300, "NET_WITHDRAWAL"],
])("a difference of %d reads neither as a profit nor as a loss", (NetDeposit, label) => {
  setCurrentCurrency("EUR");
  const backend = new FakeBackend();
  const history = new NetBalanceHistoryController(backend, new FakePlayer());
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  renderWith([history, session, new IncognitoController()], <NetDeposits />);
  act(() => history.load());
  const Totals = { InAmount: 450, OutAmount: 150, NetDeposit };
  act(() => backend.answer("GET_NET_BALANCE_HISTORY", { details: { Totals } }));
  const row = screen.getByText(new RegExp(`INFO.${label}$`)).parentElement?.parentElement;
  expect(row?.textContent).toMatch(/[A-Z]300\.00/);
  history.dispose();
  session.dispose();
});
