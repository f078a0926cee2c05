/*
 * Plays random sessions against a simulated world and compares what the bets controller shows with
 * what the world holds. run builds everything from one seed, takes 70 random steps with logins,
 * bets, gifts, sales and broken connections, then lets things settle and compares the list twice:
 * as it stands and after a reload. Differences are counted by key through note, written to a log
 * file at the end, and don't fail the test.
 */
import { writeFileSync } from "node:fs";
import { afterEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { resetPages } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import appConfig from "../../../assets/config/config_1.0.0.json";
import { Random } from "../../../sandbox/Random";
import { World } from "../../../sandbox/World";
import { defaultDudHistoryFilter, dudResultFilterOptions, type DudHistoryFilter } from "./filter/DudHistoryFilter";
import { MyBetsController } from "./MyBetsController";

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const log: string[] = [];
const counts = new Map<string, number>();
/**
 * Counts each key but logs the details of its first three cases, so keys should stay general: ids
 * and seeds belong in detail, or each case would count as new.
 */
const note = (key: string, detail = "") => {
  const n = (counts.get(key) ?? 0) + 1;
  counts.set(key, n);
  if (detail && n <= 3) log.push(`${key}\n    ${detail}`);
};
const names = ["demo", "demo-dollar", "demo-bonus"];

async function run(seed: number) {
  // The choices below come from this one generator, so a seed repeats its run. An added or removed
  // draw shifts the choices after it.
  const random = new Random(seed);
  const chance = (share: number) => random.next() < share;
  // An empty list gives undefined in spite of the type, which place checks for after its picks.
  const pick = <T>(list: readonly T[]) => list[Math.floor(random.next() * list.length)]!;
  setSiteConfigJson({
    ...appConfig,
    features: { ...(appConfig as any).features, gift_my_dud: { enabled: true } },
    login: { remember_me: { enabled: true } },
  } as any);
  const world = new World({ seed });
  world.start();
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore, () => socket.resetSession());
  const myBets = new MyBetsController(socket, { settings: undefined, addListener: () => () => {} } as any);
  myBets.start();
  myBets.followSettings({ dudWinNotification: { enabled: false } } as any);
  socket.init().then(() => session.start());
  await pass(500);
  const trace: string[] = [];
  // Seconds to one decimal, of a clock that wraps after 100,000 s: 12,345,678 ms becomes 12345.7.
  const say = (what: string) => trace.push(`${Math.round((Date.now() % 1e8) / 100) / 10} [${currentUserId()}] ${what}`);
  const fail = (key: string, what: string) => note(key, `seed ${seed}: ${what}\n      ${trace.slice(-25).join("\n      ")}`);
  const playerNow = () => [...world.players.values()].find(({ profile }) => String(profile.id) === currentUserId());

  const games = [...world.sport.games].filter((g) => g.item.children.size > 0);
  // The functions returned by show, one for each page that is open; calling one hides its page
  // again. The length tells below whether live scores are wanted.
  const ends: (() => void)[] = [];
  const gifts: { id: number; player: string; to: string }[] = [];

  // At each notification: only what belongs to this player
  myBets.addListener(() => {
    // Checked at each notification, so a list left over from the previous player is caught even if
    // it stays only briefly. Received gifts count as the player's; with nobody logged in, any
    // listed bet is a failure.
    const player = playerNow();
    for (const id of myBets.betIds) {
      const own = player?.bets.has(id);
      const got = player && [...world.players.values()].some(({ bets }) => bets.get(id)?.gift_receiver_email === player.profile.fields.email);
      if (!own && !got) fail("another player's bet is listed", `${id} status ${myBets.status}`);
    }
  });

  const place = () => {
    const n = chance(0.6) ? 1 : 2;
    // The set drops a game drawn twice, and ended games go too, so two draws may shrink to one or
    // to nothing. Type therefore follows the number of events left, not n.
    const picked = [...new Set(Array.from({ length: n }, () => pick(games)))].filter((g) => !g.isOver);
    const Events = picked.flatMap((g) => {
      const m = pick([...g.item.children.values()].slice(0, 3));
      const e = m && pick([...m.children.values()]);
      return e ? [{ SelectionId: e.id }] : [];
    });
    if (Events.length === 0) return;
    const order = { Type: Events.length === 1 ? 1 : 2, AcceptTypeId: 2, Amount: 2, Events };
    socket.ask({ command: "create_bets", params: { bets: [order] } } as any, () => myBets.reload());
  };
  // Each part is drawn on its own and overrides the default: a result in four of five cases, an id
  // in three of twenty, a sport in one of five. With an empty list the id is 5.
  const filters = (): DudHistoryFilter => ({
    ...defaultDudHistoryFilter,
    ...(chance(0.8) && { result: pick(dudResultFilterOptions()) }),
    ...(chance(0.15) && { dudId: String(myBets.betIds[0] ?? 5) }),
    ...(chance(0.2) && { sport: { label: "", sportId: pick([1, 4]) } }),
  });

  session.loginWithCredentials("demo", "demo");
  await pass(500);
  for (let i = 0; i < 4; i++) place();
  for (let step = 0; step < 70; step++) {
    // Once three faults have piled up, all are removed, so that some requests get through.
    if (world.faults.list.length > 2) world.faults.clear();
    // Repeated names are more likely: gift fills 3 of the 33 places, logout one. An action whose
    // condition fails just lets time pass.
    const action = pick(["login", "login", "logout", "place", "place", "place", "reload", "reload", "filter", "filter", "clear", "show", "show", "hide",
      "gift", "gift", "gift", "sell", "sell", "break", "drop", "delay", "delay", "refuse", "loseGift", "lateGift", "alert", "set", "set", "set", "suspend", "resume", "end"]);
    if (alertQueue.alerts.length > 0 && chance(0.8)) {
      const alert = alertQueue.alerts.at(-1)!;
      const button = pick(alert.actions);
      say(`press ${button.label} of ${alert.title}`);
      alertQueue.close(alert);
      button.onPressed?.();
    }
    if (action === "login" && !session.isLoggedIn && !session.isLoading) {
      session.setRememberMe(true);
      const name = pick(names);
      say(`login ${name}`);
      session.loginWithCredentials(name, "demo");
    } else if (action === "logout" && session.isLoggedIn && chance(0.4)) { say("logout"); session.logout(); }
    else if (action === "place" && session.isLoggedIn) { say("place"); place(); }
    else if (action === "reload") { say("reload"); myBets.reload(); }
    else if (action === "filter" && session.isLoggedIn) { const f = filters(); say(`filter ${f.result.label} ${f.dudId} ${f.sport.sportId}`); myBets.applyFilter(f); }
    else if (action === "clear") { say("clear"); myBets.applyFilter(undefined); }
    else if (action === "show" && ends.length < 2) { say("show"); ends.push(myBets.show()); myBets.reload(); }
    else if (action === "hide") { say("hide"); ends.pop()?.(); }
    else if (action === "gift" && session.isLoggedIn && myBets.betIds.length > 0) {
      const bet = myBets.find(pick(myBets.betIds))!;
      // continue also skips the wait at the end of the step, so the next action comes at the same
      // moment.
      if (!bet.isOpen || bet.isGift) continue;
      const to = pick(["demo@example.com", "demo-dollar@example.com", "demo-bonus@example.com", "nobody@example.com"]);
      say(`gift ${bet.id} to ${to}`);
      myBets.gifts.sendGiftDud(bet.id, to);
      // The same gift sent twice at once, as by a double tap.
      if (chance(0.4)) myBets.gifts.sendGiftDud(bet.id, to);
    } else if (action === "sell" && myBets.betIds.length > 0) {
      const bet = myBets.find(pick(myBets.betIds))!;
      if (!bet.cashOut || !bet.isOpen) continue;
      // Half the offer, to two decimals: 7 gives 3.5. Otherwise no partial price is sent.
      const part = chance(0.5) ? bet.cashOut.div(2).toDecimalPlaces(2) : undefined;
      say(`sell ${bet.id} at ${bet.cashOut} ${part}`);
      myBets.cashOut.sendCashOut({ dudId: bet.id, price: bet.cashOut, partialPrice: part }, 2, () => {});
    } else if (action === "break") { say("break"); world.faults.add({ kind: "break" }); }
    else if (action === "drop" && chance(0.5)) { const command = pick(["dud_history", "get_match_scores"]); const way = pick(["in", "out"] as const); say(`drop ${command} ${way}`); world.faults.add({ kind: "drop", way, command, frames: 1 }); }
    else if (action === "delay") { const command = pick(["dud_history", "dud_history", "get_match_scores", "get", "get_gifted_bets"]); const ms = pick([1500, 4000, 20000]); say(`delay ${command} ${ms}`); world.faults.add({ kind: "delay", way: pick(["in", "out"] as const), command, ms, frames: 1 }); }
    else if (action === "refuse" && chance(0.4)) { const command = pick(["dud_history", "get", "send_gift_dud", "get_match_scores"]); say(`refuse ${command}`); world.faults.add({ kind: "refuse", command, code: pick([3, 99]), frames: 1 }); }
    else if (action === "loseGift") { say("loseGift"); world.faults.add({ kind: "break", moment: pick(["before", "during", "after"] as const), command: "send_gift_dud", frames: 1 }); }
    else if (action === "lateGift") { say("lateGift"); world.faults.add({ kind: "delay", way: pick(["in", "out"] as const), ms: pick([3000, 35000]), command: "send_gift_dud", frames: 1 }); }
    else if (["set", "suspend", "resume", "end"].includes(action)) {
      const g = pick(games);
      if (g.isOver) continue;
      try {
        // Prices lie between 1.05 and 6.05 in steps of 0.01: a draw of 0.5 gives 3.55. The first
        // three children of the game change, the same ones that place picks from.
        if (action === "set") for (const m of [...g.item.children.values()].slice(0, 3)) for (const e of m.children.values())
          (world.sport as any).store.change(e, { price: Math.round((1.05 + random.next() * 5) * 100) / 100 });
        else if (action === "suspend") g.suspend();
        else if (action === "resume") g.resume();
        else if (chance(0.5)) { say(`end ${g.item.id}`); g.end(); }
      } catch {}
    }
    // A wait of 0 lets the next action overtake answers on their way; 35 s, drawn in about 1 of 35
    // steps, outlasts a delay of 20 s.
    await pass(pick([0, 10, 300, 1000, 3000, 6000, chance(0.2) ? 35_000 : 100]));
  }
  say("CALM");
  world.faults.clear();
  // A minute without faults or taps, in which the controller must catch up by itself.
  for (let i = 0; i < 6; i++) await pass(10_000);
  // Rebuilds from the world's data the list that the current filter should show and compares it
  // with the controller's. The text in when goes into the keys, so differences that a reload cures
  // are counted apart from those that remain.
  const compare = (when: string) => {
    const player = playerNow();
    if (!player) {
      if (myBets.betIds.length) fail(`guest sees bets, ${when}`, "");
      return;
    }
    if (myBets.status !== "loaded") return note(`status ${myBets.status} ${when}`, `seed ${seed} ${trace.slice(-12).join("\n    ")}`);
    const now = world.clock.seconds;
    const shownFilter = (myBets as any).listed?.filter as DudHistoryFilter | undefined;
    const { result, sport, dudId } = shownFilter ?? defaultDudHistoryFilter;
    const email = player.profile.fields.email;
    // Received gifts lie among their givers' bets, so all players are searched by the receiver's
    // email.
    const all = result.gifts === "received" ? [...world.players.values()].flatMap((p) => [...p.bets.values()]).filter((b) => b.gift_receiver_email === email) : [...player.bets.values()];
    // Holds the rules that the list should follow: the last 30 days (2,592,000 s), the filter's
    // parts, then newest first, with the higher id first at equal times. The sport isn't applied
    // to received gifts.
    const expected = all
      .filter((b) => Number(b.date_time) >= now - 30 * 86400)
      .filter((b) => result.outcome === undefined || b.outcome === result.outcome)
      .filter((b) => result.gifts !== "given" || b.is_gift)
      .filter((b) => !dudId || String(b.id) === dudId)
      .filter((b) => result.gifts === "received" || sport.sportId === undefined || (b.events as any[]).some((e) => e.sport_id === sport.sportId))
      .sort((a, b) => Number(b.date_time) - Number(a.date_time) || b.id - a.id);
    const ids = expected.map(({ id }) => id);
    if (JSON.stringify(ids) !== JSON.stringify(myBets.betIds)) fail(`list differs ${when} ${result.label}`, `shown ${myBets.betIds} is ${ids}`);
    for (const bet of expected) {
      const shown = myBets.find(bet.id);
      if (!shown) continue;
      const codes: any = { onHold: -5, notResulted: 0, lost: 1, returned: 2, won: 3, cashedOut: 5, lostReturn: 6 };
      if (codes[shown.status!] !== bet.outcome) fail(`status differs ${when} ${bet.is_gift ? "gift" : ""}`, `${bet.id} ${shown.status} is ${bet.outcome}`);
      // null from the world and undefined here both mean no offer. Offers on received gifts aren't
      // compared.
      if (result.gifts !== "received" && (shown.cashOut?.toNumber() ?? undefined) !== (bet.cash_out ?? undefined))
        fail(`offer differs ${when}`, `${bet.id} ${shown.cashOut} is ${bet.cash_out}; outcome ${bet.outcome}`);
      if ((shown.remainingStake?.toNumber()) !== (bet.remaining_stake ?? undefined)) fail(`rest differs ${when}`, `${bet.id}`);
      for (const s of shown.selections) {
        const g = [...world.sport.games].find(({ item }) => item.id === s.gameId);
        if (ends.length > 0 && g && s.status === "notResulted" && g.isLive && s.matchInfo !== g.item.fields.text_info)
          fail(`text differs ${when}`, `${s.gameId} ${s.matchInfo} is ${g.item.fields.text_info}`);
      }
    }
  };
  compare("by itself");
  const subs = () => [...world.connections].flatMap((c) => [...c.subscriptions.values()]).filter((q) => q.store === world.sport.store).length;
  const isOpenBet = () => myBets.betIds.some((id) => myBets.find(id)!.selections.some((s) => s.status === "notResulted"));
  // Live data should be subscribed to once, however many pages are shown, and only for a logged-in
  // player with an unsettled selection.
  const wanted = () => (ends.length > 0 && session.isLoggedIn && isOpenBet() ? 1 : 0);
  if (subs() !== wanted()) fail(`subscriptions: ${subs()} instead of ${wanted()}`, `pages ${ends.length}`);
  myBets.reload();
  await pass(1000);
  compare("after a reload");
  // With the last page hidden, the subscription must go.
  while (ends.length) ends.pop()!();
  await pass(1000);
  if (subs() !== 0) fail(`subscriptions left: ${subs()}`, "");
  if (myBets.isLoadingScores) fail("loads scores for ever", "");
  myBets.dispose(); session.dispose(); socket.dispose(); world.stop();
  // These live outside the controllers and would carry over into the next seed.
  clearSessionValues(); resetPages(); alertQueue.reset(); toastQueue.reset();
  for (const e of takeErrors()) note(`error ${e.where}`, `${seed} ${(e.error as Error)?.stack ?? e.error}`);
  vi.clearAllTimers();
}
afterEach(() => vi.clearAllTimers());
test("world", async () => {
  // Setting FROM to 17 and N to 1 repeats seed 17 alone.
  const n = Number(process.env.N ?? 10), from = Number(process.env.FROM ?? 1);
  for (let seed = from; seed < from + n; seed++) await run(seed);
  // The totals by key come first, then the details. The build folder must exist, as writeFileSync
  // doesn't create it.
  writeFileSync("build/my-bets-world.log", `${[...counts].map(([k, v]) => `${v} ${k}`).join("\n")}\n\n${log.join("\n")}`);
  expect(1).toBe(1);
}, 900_000);
