/*
 * Plays random evenings against the real chat host and controllers, with a fake page stack and a
 * fake chat provider around them. `spendEvening` takes 40 random steps, lets some time pass after
 * each, and then checks rules that must hold whatever came before: no talk of another player, no
 * page opened over the lock, no chat over the wrong page, and one `onClose` call for each opening
 * that has ended. Broken rules are collected as texts along with the steps that led there, and the
 * test expects none.
 */
import { act, screen } from "@testing-library/react";
import { useEffect, useState } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { appGate } from "@/core/navigation/appGate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import * as pageStack from "@/core/navigation/openPage";
import * as platform from "@/core/platform/WebFrame";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { Random } from "../../../../sandbox/Random";
import { type ChatName, ChatWidgetController } from "../ChatWidgetController";
import { PersistentChatHost } from "./PersistentChatHost";

const { navigator } = pageStack;

/** A fake page stack, with only what the chats use. */
function openPages() {
  const pages = ["main"];
  const listeners = new Set<() => void>();
  const tell = () => {
    // Works on a copy, so a listener added during the round isn't called before the next change.
    for (const listener of [...listeners]) listener();
  };
  // Grows with each action and never goes back, so keys stay unique: after "page 1" is opened and
  // left, the next page is "page 2".
  let last = 0;
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "getRootState").mockImplementation(
    () => ({ routes: pages.map((key) => ({ key, name: "page" })) }) as never,
  );
  vi.spyOn(pageStack, "watchRoutes").mockImplementation((listener) => {
    // The wrapper gives each subscription an entry of its own. A listener that is added twice is
    // then called twice, and unsubscribing removes just one of them.
    const entry = () => listener();
    listeners.add(entry);
    return () => void listeners.delete(entry);
  });
  vi.spyOn(navigator, "canGoBack").mockImplementation(() => pages.length > 1);
  vi.spyOn(navigator, "dispatch").mockImplementation((action) => {
    last += 1;
    if ((action as { type: string }).type === "POP_TO_TOP") pages.length = 1;
    else pages.push(`page ${last}`);
    tell();
  });
  return {
    pages,
    goBack() {
      if (pages.length > 1) pages.pop();
      tell();
    },
  };
}

function whoseIs({ page }: WebFrameProps): ChatName {
  if ("url" in page) return "players";
  return page.html.includes("__assistant") ? "assistant" : "support";
}

/** A chat provider that knows its visitors by cookies: each new page shows what they said before. */
function openCompany() {
  const company = {
    cookies: [] as string[],
    talks: new Map<ChatName, string[]>(),
    props: {} as Partial<Record<ChatName, WebFrameProps>>,
  };
  function Talk(props: WebFrameProps) {
    // Copied once, at mounting: a page that is already loaded keeps what it shows even when the
    // cookies are cleared. Only a new page gets rid of it.
    const [said] = useState(() => [...company.cookies]);
    const name = whoseIs(props);
    company.props[name] = props;
    // `talks` lists only mounted frames, whereas `props` keeps the last ones of frames that have
    // gone. `findTalk` therefore looks in `talks` first.
    useEffect(() => {
      company.talks.set(name, said);
      return () => void company.talks.delete(name);
    }, [name, said]);
    return null as never;
  }
  vi.spyOn(platform, "WebFrame").mockImplementation(Talk);
  return company;
}

const say = (action: string) =>
  JSON.stringify({ content_type: "require_action", content: { action, data: {} } });

afterEach(() => vi.restoreAllMocks());

/**
 * Lets time pass in two steps, since components that mount during the first one start further timers.
 */
async function pass(time: number) {
  await act(() => vi.advanceTimersByTimeAsync(time / 2));
  await act(() => vi.advanceTimersByTimeAsync(time / 2));
}

async function spendEvening(random: Random) {
  const { pages, goBack } = openPages();
  const company = openCompany();
  const session = new FakePlayer();
  const { preferences } = new FakePhone();
  let player = "";
  // The name is read from `player` at each call, while the session does the notifying.
  const who = {
    get playerId() {
      return player;
    },
    follow: session.follow.bind(session),
  };
  const traces = new BrowsingDataController(who, preferences, {
    deletePagePhotos() {},
    async clearBrowsingData() {
      company.cookies = [];
    },
  });
  const chat = new ChatWidgetController(session);
  for (const one of [traces, chat]) one.start();
  const online = new ConnectivityWatcher(
    () => () => undefined,
    () => undefined,
  );
  const betslip = openBetslip(new FakeBackend());
  const { unmount } = renderWith(
    [chat, traces, online, betslip, sessionOf(session)],
    <PersistentChatHost>{null}</PersistentChatHost>,
  );

  const openings: { calls: number; isReplaced: boolean }[] = [];
  let home: string | undefined;
  // The name, user ID and proof are set before the session tells its listeners, or they would
  // react to the new login with the old player's data.
  const change = (next: string) => {
    player = next;
    setCurrentUserId(next);
    setCurrentJwe(next && `proof of ${next}`);
    if (next) session.load({ is_verified: true });
    else session.forget();
  };
  const isLocked = () => appGate.isLocked;
  // Undefined until the current chat's frame has mounted; steps that need a frame then do nothing.
  const findTalk = () =>
    chat.current && company.talks.has(chat.current) ? company.props[chat.current] : undefined;
  const steps = {
    ask() {
      // Steps of the player are skipped where the player couldn't take them. Those of the chat's
      // page, such as `greet` and `leave`, may come at any time, even under the lock.
      if (isLocked() || chat.coversPage) return;
      const last = openings.at(-1);
      const name = random.pick(["support", "assistant", "players"] as const);
      // Asking again for the current chat replaces its callback, so the earlier one must never be
      // called.
      if (last && chat.current === name) last.isReplaced = true;
      const opening = { calls: 0, isReplaced: false };
      openings.push(opening);
      home = pages.at(-1);
      chat.open(name, () => {
        opening.calls += 1;
      });
    },
    look() {
      if (isLocked() || chat.coversPage || chat.current) return;
      home = pages.at(-1);
      chat.openMenu();
    },
    write() {
      const talk = chat.isVisible && chat.current && company.talks.get(chat.current);
      if (!talk || isLocked()) return;
      // The words go into the page on the screen and into the cookies, from which later pages
      // start.
      talk.push(player);
      company.cookies.push(player);
    },
    greet: () => findTalk()?.onMessage?.("FabWebViewChannel", say("chatReady")),
    leave: () => findTalk()?.onMessage?.("FabWebViewChannel", say("closeWindow")),
    follow: () => findTalk()?.onNavigate?.("dud://app/results/", true),
    /** Follows a link to a tab, which may be open already. */
    goToTab() {
      if (chat.current === "players" || isLocked()) return;
      findTalk()?.onNavigate?.("dud://app/sport/live/", true);
      // The link must have hidden or closed the chat, even if its tab was open already.
      if (findTalk() && chat.isVisible) faults.push("a link that leads nowhere");
    },
    goBack,
    close: () => isLocked() || chat.close(),
    lock: () => appGate.set("lock", true),
    unlock: () => appGate.set("lock", false),
    // A reconnect loads the profile again.
    goOn: () => player && session.load({ is_verified: true }),
    logIn: () => player || change(random.pick(["Ada", "Ben"])),
    logOut: () => player && change(""),
    /** Another player logs in on the same phone, and opens a chat at once. */
    handOver() {
      if (!player || isLocked()) return;
      const next = player === "Ada" ? "Ben" : "Ada";
      // No time passes between the logout, the next login and the new chat, so clean-up that is
      // still under way meets the next player.
      change("");
      change(next);
      steps.ask();
    },
  };

  const faults: string[] = [];
  const names = Object.keys(steps) as (keyof typeof steps)[];
  // Added to the 15 names, these make 23 entries. "unlock" is there three times and "lock" once,
  // so the app seldom stays locked for long.
  const often = ["ask", "ask", "write", "write", "follow", "unlock", "unlock", "handOver"] as const;
  const taken: string[] = [];
  for (let count = 0; count < 40; count += 1) {
    const name = random.pick([...names, ...often]);
    taken.push(name);
    const openBefore = pages.length;
    const wasLocked = isLocked();
    act(() => void steps[name]());
    // With 0, the next step comes before timers have run; 3000 leaves time for a chat to load, so
    // only then is a missing one a fault.
    const time = random.pick([0, 400, 3000]);
    await pass(time);
    const note = (fault: string) => faults.push(`${fault} after ${taken.join(", ")}`);
    // Looks at the lock before and after, as unlocking may rightly open a page that was waiting.
    if (wasLocked && isLocked() && pages.length > openBefore) note("a page over the lock");
    // What Ada wrote must be gone once Ben or nobody is logged in. Words written without a login
    // are left out.
    if ([...company.talks.values()].flat().some((one) => one && one !== player))
      note("another's talk");
    const isForGuest = chat.current === "players" && !player;
    if (time === 3000 && chat.isVisible && !isForGuest && !findTalk()) note("no chat");
    const isDim = screen.queryByTestId("ChatBarrier") !== null;
    if (chat.coversPage && (!isDim || pages.at(-1) !== home)) note("a chat over another page");
    const live = chat.current && openings.at(-1);
    for (const opening of openings) {
      const { calls, isReplaced } = opening;
      // The chat that is still open has not called back yet. If support was asked for and then the
      // assistant, support must have been called once and the open assistant not at all.
      const expected = opening === live || isReplaced ? 0 : 1;
      if (calls !== expected) note(`onClose called ${calls} times`);
    }
  }
  // The lock is shared by all evenings, so it's lifted before the next one. The dim layer then
  // gets a second to disappear.
  appGate.set("lock", false);
  act(() => chat.close());
  await pass(1000);
  if (screen.queryByTestId("ChatBarrier")) faults.push("a dim layer left behind");
  unmount();
  for (const one of [chat, traces, betslip]) one.dispose();
  // User ID and proof outlive the evening as well, so they are reset here.
  change("");
  return faults;
}

test("random evenings of chats, links, reconnects, locks and other players", async () => {
  const tidio = { enabled: true, base_url: "https://chat.test/", js_source_name: "1.js" };
  const assistant = { enabled: true, base_url: "https://assistant.test", token: { default: "1" } };
  setSiteConfigJson({
    partner: { base_url: { android: "brand.test", ios: "brand.test" } },
    support: { tidio_chat: tidio },
    main_fab_button: { enabled: true, betting_assistance_chat: assistant },
  });
  mainTabs.tabs = ["top", "live"];
  // Loaded ahead, because the chats import their content on opening, and moving the faked clock
  // doesn't wait for a real first import.
  await import("./SupportTalk");
  await import("../assistant/AssistantTalk");
  await import("../messenger/components/PlayersTalk");
  // A fixed seed repeats the same evenings at each run. Adding or reordering steps changes them
  // all.
  const random = new Random(31);
  const faults: string[] = [];
  for (let evening = 0; evening < 8; evening += 1) {
    faults.push(...(await spendEvening(random)));
    // A link may have left the shared tabs on "live".
    mainTabs.selectTabByKind("top");
  }
  expect(faults).toEqual([]);
});
