import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { translate } from "@/core/localization/translate";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { UserSessionController } from "../UserSessionController";
import { LoginNotice } from "./LoginNotice";

test("a player whom the phone remembers is asked to log in only after 15 seconds", () => {
  const { preferences, secureStore } = new FakePhone();
  const open = () => {
    const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
    return renderWith([session], <LoginNotice />);
  };
  const title = translate("LOGIN.PLAYERS_ONLY.TITLE");
  const guest = open();
  guest.getByText(title);
  guest.unmount();

  preferences.save("user_id", "7");
  const player = open();
  expect(player.queryByText(title)).toBeNull();
  act(() => vi.advanceTimersByTime(15_000));
  player.getByText(title);
});
