/*
 * Tests which addresses the gift form accepts and that the button and the keyboard obey the same
 * rule. Each pass builds its own backend, session and controller, loads bet 7, types an address,
 * sends it and compares the requests.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { GiftDudPage } from "./GiftDudPage";

const ways = {
  button: () => fireEvent.click(screen.getByRole("button", { name: "GIFT_DUD.BUTTONS.SEND" })),
  keyboard: () => fireEvent.keyDown(screen.getByRole("textbox"), { key: "Enter" }),
};

// The first address loses its trailing space. The others must send nothing: the player's own
// address, one without a dot in its domain, and an empty field.
test.each([
  ["ann@x.y ", "ann@x.y"],
  ["own@x.y", undefined],
  ["ann@x", undefined],
  ["", undefined],
])("the bet for %j goes to %j, by button and by keyboard", (typed, receiver) => {
  for (const send of Object.values(ways)) {
    const backend = new FakeBackend();
    const phone = new FakePhone();
    const session = new UserSessionController(backend, phone.preferences, phone.secureStore);
    const personal = { ...session.profile.personal, email: "own@x.y" };
    // Replaces the getter on this session only, which gives the player an address without a login.
    vi.spyOn(session, "profile", "get").mockReturnValue({ ...session.profile, personal });
    const myBets = openMyBets(backend);
    myBets.reload();
    backend.answer("GET_DUD_HISTORY", { details: { bets: [placedBet(7)] } });
    backend.takeSent();
    const page = renderWith(
      [myBets, session],
      <GiftDudPage name="GiftDudPage" arguments={{ dudId: "7" }} close={() => {}} />,
    );
    fireEvent.change(screen.getByRole("textbox"), { target: { value: typed } });
    send();
    const receivers = backend
      .takeSent()
      .filter(({ command }) => command === "send_gift_dud")
      .map(({ params }) => params?.email);
    expect(receivers).toEqual(receiver ? [receiver] : []);
    // Without this, the second pass would find two text fields on the screen.
    page.unmount();
    myBets.dispose();
    session.dispose();
    // Analytics of typing are debounced.
    vi.runOnlyPendingTimers();
  }
});
