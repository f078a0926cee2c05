/*
 * Checks what the invitations to log in or to register show after a login and during an exclusion.
 * The components are rendered with a real session controller on a fake backend and a fake phone,
 * while the tests change the shared user id and the stored exclusion directly.
 */
import { act, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { closedAccount, storedExclusion } from "@/core/session/storedExclusion";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { UserSessionController } from "../UserSessionController";
import { JoinBlock } from "./JoinBlock";
import { LoginButton } from "./LoginButton";
import { LoginNotice } from "./LoginNotice";

const createSession = () => {
  const { preferences, secureStore } = new FakePhone();
  return new UserSessionController(new FakeBackend(), preferences, secureStore);
};

test("who has just logged in isn't asked to do so again", () => {
  // The id is set before the session is created and the button is drawn, so that the first render
  // already finds a player.
  setCurrentUserId("7");
  renderWith([createSession()], <LoginButton style="primary" text="Log in to bet" />);
  expect(screen.getByRole("button").getAttribute("aria-busy")).toBe("true");
});

test("who has shut themselves out reads so in place of each invitation, until it's over", () => {
  const both = (
    <>
      <LoginNotice title="Log in first" />
      <LoginButton style="primary" text="Log in to bet" />
      <JoinBlock />
    </>
  );
  renderWith([createSession()], both);
  // Finds the invitations as well as the exclusion titles, which appear as their translation keys.
  // The prompt of `JoinBlock` begins with "LOGIN" and doesn't match, so it's checked by its test
  // id.
  const read = () => screen.queryAllByText(/^(Log in|USER).*(first|bet|\.TITLE)$/);
  // During an exclusion, the notice and the button show the same title. The set reduces the two to
  // one entry.
  const readTitles = () => [...new Set(read().map(({ textContent }) => textContent))];
  const isJoinOffered = () => screen.queryByTestId("LoginPage_Text_JOIN") !== null;
  expect(readTitles()).toEqual(["Log in first", "Log in to bet"]);

  const hour = 3_600_000;
  act(() => storedExclusion.expect(Date.now() + hour));
  expect(readTitles()).toEqual(["USER.USER_ALERTS.EXCLUSION_UNKNOWN.TITLE"]);
  act(() => storedExclusion.set());
  expect(readTitles()).toEqual(["USER.USER_ALERTS.EXCLUDED.TITLE"]);
  expect(isJoinOffered()).toBe(false);
  // The end given to `expect` still holds after `set()` without arguments, so one hour is enough
  // to bring both invitations back.
  act(() => vi.advanceTimersByTime(hour));
  expect(readTitles()).toEqual(["Log in first", "Log in to bet"]);
  act(() => storedExclusion.set(closedAccount));
  expect(readTitles()).toEqual(["USER.USER_ALERTS.CLOSED.TITLE"]);
  // Others may use this phone.
  expect(isJoinOffered()).toBe(true);
});
