/*
 * Checks how long `LoginNotice` holds back its request to log in, first for a phone that remembers
 * nobody and then for one with a saved user id. Both sessions use the same fake preferences.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { translate } from "@/core/localization/translate";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { UserSessionController } from "../UserSessionController";
import { LoginNotice } from "./LoginNotice";

test("a player whom the phone remembers is asked to log in only 15 seconds after the start", () => {
  const { preferences, secureStore } = new FakePhone();
  const begin = () => {
    const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
    session.start();
    return session;
  };
  const title = translate("LOGIN.PLAYERS_ONLY.TITLE");
  const nobody = begin();
  const guest = renderWith([nobody], <LoginNotice />);
  guest.getByText(title);
  // The first notice has to go before the second is drawn, or its title would still be found in
  // the document.
  guest.unmount();
  nobody.dispose();

  // Saved before the second session starts, which makes that session expect a player.
  preferences.save("user_id", "7");
  const session = begin();
  const player = renderWith([session], <LoginNotice />);
  // 14 seconds are still too short, and one more completes the 15.
  act(() => vi.advanceTimersByTime(14_000));
  expect(player.queryByText(title)).toBeNull();
  act(() => vi.advanceTimersByTime(1000));
  player.getByText(title);
  player.unmount();
  // A notice that mounts later doesn't wait again.
  renderWith([session], <LoginNotice />).getByText(title);
  session.dispose();
});
