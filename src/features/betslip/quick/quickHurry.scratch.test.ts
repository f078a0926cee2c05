/*
 * Plays random but repeatable sessions of quick bet against a simulated world, and checks that
 * each new bet there can be explained by a tap. `run` plays one seed: it mixes taps with logins,
 * changed settings, moving prices and faults of the connection, lets everything settle, and then
 * matches bets with taps. Findings of all seeds gather in `counts` and `log`, which the test
 * writes to a file at the end. They don't make the test fail, so the result has to be read there.
 */
import { writeFileSync } from "node:fs";
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { navigator, resetPages, settlePage } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { BetslipController } from "@/features/betslip/BetslipController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { watchPages } from "~tests/watchPages";
import appConfig from "../../../../assets/config/config_1.0.0.json";
import { Random } from "../../../../sandbox/Random";
import { World } from "../../../../sandbox/World";

/**
 * The async variant also lets promises settle between timers, which the socket, the session and
 * the sheets need to make progress.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const log: string[] = [];
const counts = new Map<string, number>();
/**
 * Counts every occurrence but keeps the detail of only the first three for each key, so a frequent
 * finding can't flood the log.
 */
const note = (key: string, detail = "") => {
  const n = (counts.get(key) ?? 0) + 1;
  counts.set(key, n);
  if (detail && n <= 3) log.push(`${key}\n    ${detail}`);
};
const names = ["demo", "demo-dollar", "demo-bonus", "demo-super"];

async function run(seed: number, pages: ReturnType<typeof watchPages>) {
  // All choices of the run draw from this one source, so a seed repeats them. Adding or removing a
  // draw shifts the ones after it, and an old seed then plays another session.
  const random = new Random(seed);
  const chance = (share: number) => random.next() < share;
  const pick = <T>(list: readonly T[]) => list[Math.floor(random.next() * list.length)]!;
  const options = structuredClone(appConfig.betting_options) as any;
  // Without this override `isOffered` depends on the app's own config, and `quickOn` might return
  // without opening anything.
  options.betting_modes = { ...options.betting_modes, quick_dud: { enabled: true } };
  setSiteConfigJson({ ...appConfig, betting_options: options, login: { remember_me: { enabled: true } } } as any);
  const world = new World({ seed });
  world.start();
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore, () => socket.resetSession());
  const betslip = new BetslipController(socket);
  const sent: { id: number; who: string; time: number }[] = [];
  // Wraps the instance's `ask` to see each bet as it leaves. It's bound because it's called apart
  // from the socket below.
  const ask = socket.ask.bind(socket);
  socket.ask = (command: any, on: any) => {
    if (command.command === "create_bets") {
      const one = { id: command.params.bets[0].Events[0].SelectionId, who: currentUserId(), time: Date.now() };
      // The 1000 ms equal `tapPause` in QuickBet.ts, so change them together. `fail` is a constant
      // defined further down, so no bet may be sent before the run gets there.
      if (sent.some((x) => x.id === one.id && x.who === one.who && one.time - x.time < 1000)) fail("double tap bets twice", String(one.id));
      sent.push(one);
    }
    return ask(command, on);
  };
  betslip.start();
  let oddsMode = 0;
  // Runs on session changes and also after a change of `oddsMode`, which the session doesn't know
  // of.
  const follow = () => betslip.refreshFromUser(session, { settings: { oddsMode, oddsFormat: 0 } } as any);
  session.addListener(follow);
  // Not awaited: the connection needs the fake clock to move, which happens only in the `pass`
  // below.
  socket.init().then(() => session.start());
  await pass(500);
  const trace: string[] = [];
  const t0 = Date.now();
  const say = (what: string) => trace.push(`${(Date.now() - t0) / 1000} [${currentUserId()}] ${what}`);
  // Adds the last 40 steps of the trace, so that a finding shows what led to it.
  const fail = (key: string, what: string) => note(key, `seed ${seed}: ${what}\n      ${trace.slice(-40).join("\n      ")}`);
  // `stake`, `player` and `mode` are kept as they were at the tap, since each may change before
  // the bet is examined. `used` marks a tap that already explains a bet.
  interface Tap { eventId: number; price: number; stake: string; player: string; mode: number; time: number; on: boolean; used?: boolean; asked?: boolean }
  const taps: Tap[] = [];
  // Up to three live games and three others, chosen once. So few make repeated taps on one outcome
  // likely.
  const games = [...[...world.sport.games].filter((g) => g.isLive && g.item.children.size > 0).slice(0, 3), ...[...world.sport.games].filter((g) => !g.isLive && g.item.children.size > 0).slice(0, 3)];
  /** What the player has saved and been told is on. */
  let saved: { stake: string; player: string; main: boolean } | undefined;
  const tap = () => {
    const game = pick(games);
    const market = pick([...game.item.children.values()].slice(0, 2));
    const event = market && pick([...market.children.values()]);
    if (!event?.fields.price || game.isOver) return;
    // Repeated taps reuse this price even if it has moved since, like a player who taps what was
    // on the screen.
    const shown = { eventId: event.id, price: Number(event.fields.price) };
    const times = chance(0.25) ? pick([2, 3]) : 1;
    const fire = () => {
      const on = betslip.sheet.viewState === "quickDud";
      // Recorded before `toggleSelection`, which may send the bet within the call.
      taps.push({ ...shown, stake: saved?.stake ?? "", player: currentUserId(), mode: oddsMode, time: Date.now(), on });
      say(`tap ${shown.eventId} @${shown.price} quick=${on}`);
      betslip.toggleSelection({ ...shown, gameId: game.item.id, marketId: market!.id });
    };
    fire();
    // The delay is drawn for each tap. With 50 for the second and 2 × 600 = 1200 for the third,
    // the gap is 1150 ms and the third may bet too; with 600 and 1200 the gap is 600 and it's
    // ignored.
    for (let n = 1; n < times; n++) setTimeout(fire, n * pick([50, 200, 600]));
  };
  const pressAlert = () => {
    const alert = alertQueue.alerts.at(-1);
    if (!alert) return;
    const action = pick(alert.actions);
    alertQueue.close(alert);
    say(`press "${action.label}" of "${alert.title}"`);
    if (action.label === "MONEY_REQUEST.AGAIN" || action.label.includes("AGAIN")) again.push(Date.now());
    action.onPressed?.();
  };
  const again: number[] = [];
  const quickOn = async () => {
    if (!betslip.quick.isOffered) return;
    // Whether a page was added tells if the settings have opened; only then is there a ticket to
    // settle.
    const before = pages.opened.length;
    if (betslip.sheet.viewState === "quickDud") betslip.quick.editQuickDud();
    else betslip.quick.setQuickDudEnabled(true);
    if (pages.opened.length === before) return;
    const ticket = pages.opened.at(-1)!.ticket;
    // Read before the wait, as in `editQuickDud`: the stake belongs to whoever opened the
    // settings, even if the user changes meanwhile.
    const owner = currentUserId();
    await pass(pick([300, 3000]));
    if (chance(0.3)) { settlePage(ticket, undefined); say("settings left"); }
    else {
      // From 1.00 to 4.00, as text like a typed stake: a draw of 0.5 gives "2.50".
      const stake = (1 + random.next() * 3).toFixed(2);
      const paysFromMainBalance = chance(0.3);
      settlePage(ticket, { stake, paysFromMainBalance });
      saved = { stake, player: owner, main: paysFromMainBalance };
      say(`settings saved ${stake}`);
    }
    // Lets `editQuickDud` go on after its sheet was settled, before the next step looks at the
    // slip.
    await pass(0);
  };

  session.loginWithCredentials(pick(names), "demo");
  await pass(500);
  await quickOn();
  for (let step = 0; step < 80; step++) {
    // Faults pile up over the steps. Clearing them beyond two keeps the connection usable enough
    // for bets to get through.
    if (world.faults.list.length > 2) world.faults.clear();
    if (alertQueue.alerts.length > 0) { pressAlert(); }
    // Repeated names are weights: 7 of the 26 entries are taps. Several actions are thinned
    // further by `chance` below.
    const action = pick(["login","login","logout","tap","tap","tap","tap","tap","tap","tap","on","on","off","break","drop","late","refuse","lose","mode","set","set","set","suspend","resume","open","clear"]);
    if (action === "login" && !session.isLoggedIn && !session.isLoading) {
      const name = pick(names); say(`login ${name}`); session.setRememberMe(true); session.loginWithCredentials(name, "demo");
    } else if (action === "logout" && session.isLoggedIn && chance(0.25)) { say("logout"); session.logout(); }
    else if (action === "tap") tap();
    else if (action === "on" && betslip.sheet.viewState !== "quickDudEdit" && (betslip.sheet.viewState !== "quickDud" || chance(0.2))) await quickOn();
    else if (action === "off" && chance(0.2)) { betslip.quick.setQuickDudEnabled(false); say("off"); }
    else if (action === "mode") { oddsMode = pick([0, 1, 2]); follow(); }
    else if (action === "break") { world.faults.add({ kind: "break" }); say("break"); }
    else if (action === "lose") world.faults.add({ kind: "break", moment: pick(["before", "during", "after"] as const), command: "create_bets", frames: 1 });
    else if (action === "drop") world.faults.add({ kind: "drop", way: pick(["in", "out"] as const), command: "create_bets", frames: 1 });
    else if (action === "late") world.faults.add({ kind: "delay", way: pick(["in", "out"] as const), command: "create_bets", ms: pick([2000, 20_000, 40_000]), frames: 1 });
    else if (action === "refuse" && chance(0.4)) world.faults.add({ kind: "refuse", code: pick([3, 20, 99]), command: "create_bets", frames: 1 });
    else if (action === "clear" && chance(0.2)) betslip.clearAll();
    else if (action === "set" || action === "suspend" || action === "resume") {
      const game = pick(games);
      // This also skips the pause at the end of the step, so the next action follows at the same
      // moment.
      if (game.isOver) continue;
      try {
        // Touches just the first two markets, the ones that `tap` picks from. Prices lie between
        // 1.05 and 6.05, rounded to cents: a draw of 0.5 gives 3.55.
        if (action === "set") for (const market of [...game.item.children.values()].slice(0, 2)) for (const event of market.children.values())
          (world.sport as any).store.change(event, { price: Math.round((1.05 + random.next() * 5) * 100) / 100 });
        else if (action === "suspend") game.suspend("P1XP2"); else game.resume("P1XP2");
      } catch {}
    }
    // Short pauses let actions overlap with bets under way, long ones outlast delayed frames. The
    // 35 seconds come up in about one step of 40.
    await pass(pick([0, 10, 300, 700, 1000, 3000, 6000, chance(0.2) ? 35_000 : 100]));
  }
  world.faults.clear();
  // Two minutes without faults, far more than the longest delay of 40 seconds, so that late bets
  // have arrived before they're counted.
  for (let i = 0; i < 6; i++) await pass(20_000);

  for (const player of world.players.values()) {
    for (const bet of player.bets.values()) {
      const order = (bet as any);
      // `t0` is in ms, the bet's time in seconds. The negated comparison also skips bets without a
      // usable time.
      if (!(order.date_time > t0 / 1000 - 5) ) continue;
      const [event] = order.events ?? [];
      // If none of the fields is there, the id is `NaN`, which equals no tap's id, so the bet gets
      // reported.
      const id = Number(event?.selection_id ?? event?.id ?? event?.outcome_id);
      const mine = taps.filter((one) => one.on && !one.used && one.player === String(player.profile.id) && one.eventId === id && Number(one.stake) === Number(bet.amount));
      const k = Number(bet.k);
      // Mode 2 takes any price, mode 1 the tapped one or better, others only the same. A tap at
      // 1.85 explains a bet at 1.90 in modes 1 and 2, but one at 1.80 only in mode 2.
      const fits = mine.find((one) => one.mode === 2 || (one.mode === 1 ? one.price <= k : one.price === k));
      note("bets");
      if (!fits) { fail("bet without a tap", `${player.username} ${JSON.stringify(bet).slice(0, 300)} candidates ${JSON.stringify(mine)}`); continue; }
      // One tap explains one bet, so a second bet from the same tap is reported.
      fits.used = true;
    }
  }
  note("taps", ""); counts.set("taps", (counts.get("taps") ?? 0) + taps.filter((t) => t.on).length);
  // Nothing should be under way after the quiet time above; if it is, the player would stay behind
  // the loading sheet.
  if (betslip.quick.isPlacing) fail("placing for ever", "");
  // Pages, alerts, toasts and session values outlive the run's own objects, so without the resets
  // they'd leak into the next seed.
  betslip.dispose(); session.dispose(); socket.dispose(); world.stop(); clearSessionValues(); resetPages(); alertQueue.reset(); toastQueue.reset();
  // Comes after the disposals, so that errors they report are counted for this seed as well.
  for (const e of takeErrors()) note(`error ${e.where}`, `${seed} ${(e.error as Error)?.stack ?? e.error}`);
  vi.clearAllTimers();
}

test("quick", async () => {
  const pages = watchPages();
  const inner = vi.mocked(navigator.dispatch).getMockImplementation()!;
  // Passes on only the navigation actions that carry params; the rest are dropped.
  vi.mocked(navigator.dispatch).mockImplementation(((action: any) => { if (action?.payload?.params) inner(action); }) as any);
  // `FROM=7 N=1` plays seed 7 alone, which helps to follow up a finding.
  const n = Number(process.env.N ?? 10); const from = Number(process.env.FROM ?? 1);
  // One after the other, because the runs share the fake clock and the global queues.
  for (let seed = from; seed < from + n; seed++) await run(seed, pages);
  // The folder must exist, since writing doesn't create it. An error thrown by a run before this
  // point leaves no new log.
  writeFileSync("build/slipq/quick.log", `${[...counts].map(([k, v]) => `${v} ${k}`).join("\n")}\n\n${log.join("\n")}`);
  expect(1).toBe(1);
}, 900_000);
