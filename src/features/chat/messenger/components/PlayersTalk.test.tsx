/*
 * Checks who may write in the players' chat and which room it opens. `open` sets up a guest or a
 * logged-in player, opens the chat and renders it; `introduce` then lets the page announce itself
 * and returns the data it's sent, where `readOnly` and `initialPage` show the outcome. The tabs
 * are reset before each test, because the room depends on the tab from which the chat is opened.
 */
import { act, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { revisitTopPage } from "@/core/navigation/openPage";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { watchWebFrame } from "~tests/watchWebFrame";
import { ChatWidgetController } from "../../ChatWidgetController";
import { PlayersTalk } from "./PlayersTalk";

/**
 * In seconds, like `last_deposit_time`.
 */
const day = 86_400;

beforeEach(() => {
  setSiteConfigJson({ partner: { base_url: { android: "brand.test", ios: "brand.test" } } });
  mainTabs.tabs = ["top", "sport", "casino", "slots"];
  mainTabs.selectTabByKind("top");
});

/**
 * Without a profile the player is a guest, but a user ID from an earlier call stays set, so a test
 * has to clear it first.
 */
function open(profile?: { is_verified: boolean; last_deposit_time?: number }) {
  const frame = watchWebFrame();
  const player = new FakePlayer();
  if (profile) {
    setCurrentUserId("5");
    setCurrentJwe("secret");
    player.load({ ...profile });
  }
  const chat = new ChatWidgetController(player);
  const betslip = openBetslip(new FakeBackend());
  const nobody = { playerId: "", follow: () => () => undefined };
  const traces = new BrowsingDataController(nobody, new FakePhone().preferences, {} as never);
  chat.open("players");
  const view = renderWith([sessionOf(player), chat, betslip, traces], <PlayersTalk />);
  const pass = () => act(() => void vi.advanceTimersByTime(500));
  pass();
  // Undefined if nothing was posted, as for a guest, who has no messenger frame.
  const introduce = () => {
    frame.props.onMessage?.("social-iframe-", '{"type":"social-iframe-initiated"}');
    return frame.post.mock.lastCall?.[0].data;
  };
  const leave = () => {
    view.unmount();
    betslip.dispose();
  };
  return { frame, player, chat, introduce, pass, leave };
}

// The limit lies between 10 and 11 days: a deposit 864,000 seconds old still allows writing, one
// 950,400 seconds old doesn't. A verified player without any deposit may write, and an unverified
// one may not.
test.each([
  ["never", true, undefined, false, []],
  ["10 days ago", true, 10 * day, false, []],
  ["11 days ago", true, 11 * day, true, ["CHAT.COMMON.DEPOSIT.TEXT"]],
  ["never, and not verified", false, undefined, true, ["CHAT.COMMON.VERIFY.TEXT"]],
] as const)("a player who deposited %s", (_, is_verified, age, readOnly, reasons) => {
  // An undefined age stays undefined, so the profile then has no deposit time.
  const last_deposit_time = age && Date.now() / 1000 - age;
  const { player, chat, introduce, leave } = open({ is_verified, last_deposit_time });
  expect(introduce()).toMatchObject({ readOnly });
  expect(screen.queryAllByText(/^CHAT.COMMON.*TEXT$/).map((one) => one.textContent)).toEqual(
    reasons,
  );
  // The alert opens once per visit to the chat, however often the profile changes.
  const count = () => alertQueue.alerts.length;
  // Only the old deposit raises an alert. The unverified player gets the text in the chat, but no
  // alert.
  const expected = age === 11 * day ? 1 : 0;
  act(() => player.change({ balance: 7 }));
  expect(count()).toBe(expected);
  act(() => chat.close());
  act(() => chat.open("players"));
  // Reopening counts as a second visit, so the old deposit makes 2 alerts in total, and the other
  // cases stay at 0.
  expect(count()).toBe(2 * expected);
  leave();
});

test("players meet where others talk about the same, and guests find the way in", () => {
  const { frame, chat, introduce, pass, leave } = open({ is_verified: true });
  // Closes the chat before changing tabs, as the room is chosen anew when the chat opens.
  const openFrom = (tab: "casino" | "slots" | "sport") => {
    act(() => chat.close());
    mainTabs.selectTabByKind(tab);
    act(() => chat.open("players"));
    pass();
    return introduce();
  };
  const at = (room: string) => ({ link: `/messenger/chat-by-external-id/general_${room}` });
  // The top tab has no room of its own, so the messenger gets no page to start with.
  expect(introduce()).not.toHaveProperty("initialPage");
  expect(openFrom("casino")).toMatchObject({ initialPage: at("casino") });
  const pages = frame.started.length;
  openFrom("slots");
  // A changed wish would start a new frame. None starts between casino and slots, so the two share
  // a room, and the page stays as it was.
  expect(frame.started).toHaveLength(pages);
  expect(openFrom("sport")).toMatchObject({ initialPage: at("sports") });
  leave();

  // Logs the player out, as `open` without a profile doesn't do it.
  setCurrentUserId("");
  const guest = open();
  screen.getByText("CHAT.GUEST.TITLE");
  expect(guest.frame.started).toEqual([]);
  // The login page may be open already, below the chat.
  guest.chat.start();
  // Going to a page that's already on top has to close the chat as well, or it would go on
  // covering the login page.
  act(revisitTopPage);
  expect(guest.chat.current).toBeUndefined();
  guest.chat.dispose();
  guest.leave();
});
