/*
 * Checks that the sheet for separately placed bets asks whether the player may bet before it calls
 * `onPlace`. The same button is tapped twice, before and after the player enters as verified, and
 * only the second tap may get through.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { createSeparateBet } from "../../builder/createSeparateBet";
import { SeparateBetSheet } from "./SeparateBetSheet";

test("a forecast or a built bet is only placed for players who may bet", () => {
  const { opened } = watchPages();
  setCurrentFlavor("nalvori_am");
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const place = vi.fn();
  // The stake is already filled in, so a missing amount can't be the reason why the first tap
  // places nothing.
  const card = createSeparateBet({ type: "straightForecast", stake: "5" }, betslip.context);
  renderWith(
    [betslip, session, new IncognitoController()],
    <SeparateBetSheet
      title="Forecast"
      card={card}
      onStakeChanged={() => {}}
      money={null}
      placeText="Place"
      cancelText="Cancel"
      isPlacing={false}
      onPlace={place}
    >
      {null}
    </SeparateBetSheet>,
  );
  // Looks the button up anew for each tap, by the start of its name only.
  const tap = () => fireEvent.click(screen.getByRole("button", { name: /^Place/ }));
  tap();
  expect(opened).toMatchObject([{ name: "SportBlockerSheet" }]);
  expect(place).not.toHaveBeenCalled();
  enterBetslip(betslip, { balance: 250.5, is_ekeng_verified: true });
  vi.advanceTimersByTime(1000);
  tap();
  // Exactly one call: the refused tap isn't made up for once the player is verified.
  expect(place).toHaveBeenCalledOnce();
  betslip.dispose();
  session.dispose();
});
