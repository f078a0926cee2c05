/*
 * Plays random slips against a simulated backend and records where the two disagree. Each seed
 * sets up a site config, a world, a logged-in player and a slip, then goes through six rounds of
 * choosing tabs, stakes and switchers. In each round, bets that the slip forbids are sent past it
 * to see whether the backend takes them, and then the valid ones are placed and their cost is
 * compared with what was paid. Findings are gathered in `counts` and `log` over all seeds and
 * written to a file at the end, instead of being asserted.
 */
import { writeFileSync } from "node:fs";
import { Decimal } from "decimal.js";
import { afterEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { channelTo } from "~tests/channelTo";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { takeErrors } from "~tests/reportedErrors";
import appConfig from "../../../assets/config/config_1.0.0.json";
import { Random } from "../../../sandbox/Random";
import { World } from "../../../sandbox/World";
import { amountToPay, type DudCard, isCardValid, totalStake } from "./cards/DudCard";
import { validateStake } from "./cards/validateStake";
import { describePlacement } from "./components/stake/describePlacement";
import { buildCreateBets } from "./placement/createBets";

/**
 * Moves the fake clock, so that answers and delays happen without real waiting.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

const log: string[] = [];
const counts = new Map<string, number>();
/**
 * Without a detail, the key is only counted. Otherwise the first three details are kept too: a key
 * met five times has the count 5 and three entries in the log.
 */
const note = (key: string, detail: string) => {
  if (detail === "") return void counts.set(key, (counts.get(key) ?? 0) + 1);
  const n = (counts.get(key) ?? 0) + 1;
  counts.set(key, n);
  if (n <= 3) log.push(`${key}\n    ${detail}`);
};

/**
 * Outcomes are written as event/game/express id/type/price, such as "12/3/x2/regular/1.85", with a
 * "!" after those in conflict.
 */
const describeCard = (card: DudCard) =>
  `${card.type} ${card.minSize}-${card.maxSize} x${card.betCount} stake=${card.stake} sw=[${card.switchers
    .filter((s) => s.visible && s.enabled)
    .map((s) => s.parameterType)}] ` +
  card.selections
    .map(
      (s) =>
        `${s.eventId}/${s.gameId}/x${s.expressId}/${s.eventType}/${s.newPrice}${s.hasConflict ? "!" : ""}`,
    )
    .join(" ");

/**
 * The choices all come from one generator, so a seed from the log repeats its run. Another draw
 * added anywhere shifts those after it, and old seeds then give other slips.
 */
async function run(seed: number) {
  const random = new Random(seed);
  // The list must not be empty: the result would be undefined, which the `!` hides from the type
  // checker.
  const pick = <T>(list: readonly T[]) => list[Math.floor(random.next() * list.length)]!;
  const isComplex = random.next() < 0.5;
  const hasBuilder = random.next() < 0.3;
  // The imported config is shared by all seeds, so only a copy is changed.
  const options = structuredClone(appConfig.betting_options) as any;
  options.coupon_tabs.complex_tab.enabled = isComplex;
  options.betting_modes.dud_builder.native_allowed.enabled = hasBuilder;
  options.place_dud_notifications.alert.enabled = false;
  options.super_dud.enabled = false;
  options.counter_offer.enabled = random.next() < 0.5;
  setSiteConfigJson({ ...appConfig, betting_options: options } as any);
  const world = new World({ seed });
  // The bet builder is switched on or off in the backend as in the site config, so that both sides
  // agree on it.
  world.settings.partner.change({
    dud_builder_ih_enabled: hasBuilder,
    is_counter_offer_available: 1,
    odds_raised_percent: 10,
    minimum_offer_amount: 1,
  });
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await pass(10);
  // "demo-bonus" is listed twice and so is drawn about half the time.
  const username = pick(["demo", "demo-bonus", "demo-super", "demo-bonus"]);
  const player = world.players.get(username)!;
  socket.send({ command: "login", params: { username, password: "demo" } });
  await pass(10);
  setCurrentUserId(String(player.profile.id));
  setCurrentCurrency("EUR");
  const betslip = openBetslip(socket, player.profile.fields);
  if (process.env.DEBUG) {
    const say: string[] = ((globalThis as any).say = []);
    const handler = world.commands.get("get_dud_builder_odds")!;
    // Wraps the handler to record its answers, which are passed on unchanged.
    world.command("get_dud_builder_odds", (params, connection) => {
      const answer = handler(params, connection);
      say.push(
        `${Date.now() % 100000} ${JSON.stringify((params as any).selections.map((x: any) => x.SelectionId))} ${JSON.stringify(answer)}`,
      );
      return answer;
    });
    betslip.addListener(() =>
      say.push(`picks ${betslip.selections.map((x) => `${x.gameId}:${x.eventId}`)}`),
    );
    setTimeout(() => {}, 0);
  }
  // Only games that aren't live and have at least one market, since `pick` needs a list with
  // items.
  const games = [...world.sport.games].filter(({ isLive, item }) => !isLive && item.children.size);
  const tapAny = () => {
    if (random.next() < 0.15) {
      const race = pick([...world.sport.racecourse.races]);
      const runner = pick(race.runners).event;
      betslip.toggleSelection({
        eventId: runner.id,
        gameId: race.item.id,
        marketId: runner.parent!.id,
        price: Number(runner.fields.price),
        eventType: random.next() < 0.3 ? "startingPrice" : "regular",
      });
      return;
    }
    // A quarter of the taps go back to a game that is already in the slip, so that outcomes of one
    // game meet often enough. Tapping the same outcome again removes it.
    const known =
      betslip.selections.length && random.next() < 0.25 ? pick(betslip.selections) : undefined;
    const game = games.find(({ item }) => item.id === known?.gameId) ?? pick(games);
    const market = pick([...game.item.children.values()]);
    const event = pick([...market.children.values()]);
    // Such a tap is dropped, so the slip may get fewer outcomes than wanted.
    if (!event || !event.fields.price) return;
    betslip.toggleSelection({
      eventId: event.id,
      gameId: game.item.id,
      marketId: market.id,
      price: Number(event.fields.price),
    });
  };
  const wanted = 1 + Math.floor(random.next() * 9);
  for (let i = 0; i < wanted; i++) tapAny();
  await pass(1500);
  for (let round = 0; round < 6; round++) {
    betslip.cards.selectTab(pick(betslip.cards.tabState.items));
    await pass(400);
    for (const { id, type } of betslip.cards.list) {
      if (random.next() < 0.3) continue;
      if (type === "system" && random.next() < 0.5) {
        const n = betslip.cards.find(id)!.selections.length;
        // With 5 outcomes the size is 2, 3 or 4: at least two, and fewer than all of them.
        if (n > 3) betslip.cards.setSystemSize(id, 2 + Math.floor(random.next() * (n - 2)));
      }
      betslip.cards.setCardStake(
        id,
        pick(["0.1", "0.3", "0.7", "1.1", "3.33", "7", "12.", "5", "0.57", "1.15", "30", "10.07"]),
      );
      if (random.next() < 0.5) {
        // Looked up again by its id, because the loop's list dates from before the new stake.
        const card = betslip.cards.find(id)!;
        const visible = card.switchers.filter((s) => s.visible);
        if (visible.length === 0) continue;
        const s = pick(visible);
        // Switchers with a child are set by choosing one of its bonuses, the others by turning
        // them on or off.
        if (s.child) {
          if (s.child.selections.length) betslip.cards.chooseBonus(id, pick(s.child.selections));
        } else betslip.cards.setSwitcher(id, s.parameterType, random.next() < 0.8);
      }
    }
    const { list, problem } = betslip.cards;
    // What the slip forbids: would the backend take it?
    for (const card of list) {
      if (isCardValid(card) || !card.selectionsProblem) continue;
      // The backend may refuse these for their own sake, which would say nothing about the rule
      // being tried.
      if (card.selections.some((s) => s.broken || !s.isLoaded)) continue;
      // Leaves only the outcomes in question: a plain stake, no switchers, and the slip's own
      // objections removed.
      const plain = {
        ...card,
        stake: "5",
        switchers: [],
        selectionsProblem: undefined,
        stakeProblem: undefined,
      };
      // A refused stake would hide the answer about the outcomes.
      if (validateStake(betslip.context, plain)) continue;
      const [forged] = buildCreateBets([plain], betslip.context) as any[];
      note(`forged ${card.type} ${card.selectionsProblem.key}`, "");
      const before = player.bets.size;
      const movements = player.movements.length;
      // Goes straight to the socket, as the slip itself wouldn't place this bet. The `rid` tells
      // its answer from those to the slip's own requests.
      socket.send({ command: "create_bets", params: { bets: [forged] }, rid: "FORGED" });
      let reason = "";
      const end = socket.answers.listen((a) => {
        if (a.rid === "FORGED") reason = a.errorCode || "accepted";
      });
      await pass(5);
      end();
      if (player.bets.size > before) {
        const price = card.selections.map((x) => betslip.builder.find(x.gameId)).find(Boolean);
        note(
          `forbidden but goes: ${card.type} ${card.selectionsProblem.key}`,
          `seed ${seed} ${describeCard(card)}\n ${JSON.stringify(forged)}\n refused ${[...(price?.refused ?? [])]} legs ${price?.legs.map((l) => l.eventId)} odds ${price?.odds} failed ${price?.hasFailed} matches ${JSON.stringify([...betslip.builder.matches])} ${betslip.selections.map((x) => `${x.eventId}/${x.marketId}/${x.name}`)}`,
        );
        const back = player.movements.slice(movements).reduce((s, m) => s - m.amount, 0);
        void back;
        // The accepted bet has changed the player's money, so the slip gets the new profile before
        // the valid bets are tried.
        enterBetslip(betslip, player.profile.fields);
      }
    }
    const drawn = betslip.cards.list;
    const valid = drawn.filter(isCardValid);
    if (valid.length === 0) continue;
    if (betslip.cards.problem) {
      note(`problem ${betslip.cards.problem.key}`, "");
      continue;
    }
    const before = player.movements.length;
    const betsBefore = player.bets.size;
    // A copy, so that the log can show the money from before the bets.
    const purseBefore = { ...player.profile.fields };
    // The cost as the slip shows it, worked out before placing and compared below with what the
    // player really paid.
    const { cost } = describePlacement(drawn, 0);
    const text = valid.map(describeCard).join("\n      ");
    let answer: any;
    const end = socket.answers.listen((a) => {
      if (a.rid.startsWith("CREATE_BETS")) answer = a;
    });
    betslip.placement.placeBets(drawn);
    await pass(5);
    end();
    const placed = player.bets.size - betsBefore;
    // Payments are negative movements, so they are subtracted: -5 and -2 give 7 paid. Decimals
    // keep the sums exact, which the comparison with `eq` needs.
    const paid = player.movements
      .slice(before)
      .reduce((sum, m) => sum.minus(new Decimal(m.amount)), new Decimal(0));
    note("placements", "");
    if (answer?.error) {
      note(
        `valid but refused: ${answer.errorCode}`,
        `seed ${seed} ${username} bal=${purseBefore.balance} sb=${purseBefore.sport_bonus} bm=${purseBefore.bonus_money}\n      ${text}`,
      );
    } else {
      for (const v of valid)
        note(
          `ok ${v.type}${v.matchOdds.size ? " built" : ""}${v.selections.some((x) => x.eventType !== "regular") ? " sp" : ""} ${v.switchers.filter((s) => s.visible && s.enabled).map((s) => s.parameterType)}`,
          "",
        );
      // Each valid card should become one bet.
      if (placed !== valid.length)
        note("another number of bets", `seed ${seed} ${placed} of ${valid.length}\n ${text}`);
      if (!paid.eq(cost))
        note("paid differs from shown", `seed ${seed} paid ${paid} shown ${cost}\n      ${text}`);
    }
    // Gives the slip the balance after the bets, then taps up to four more outcomes for the next
    // round.
    enterBetslip(betslip, player.profile.fields);
    for (let i = 0; i < 4; i++) if (random.next() < 0.7) tapAny();
    await pass(1500);
  }
  // Each run overwrites this file, so it holds the last seed's notes. To study one seed, set
  // `FROM` to it and `N` to 1.
  if (process.env.DEBUG) writeFileSync("build/bt-debug.log", (globalThis as any).say.join("\n"));
  betslip.dispose();
  socket.dispose();
  alertQueue.reset();
  toastQueue.reset();
  // Errors reported during the run are logged with their seed and don't stop the seeds that
  // follow.
  for (const e of takeErrors())
    note(`error ${e.where}`, `${seed} ${(e.error as Error)?.stack ?? e.error}`);
  // Timers left over from this seed would otherwise fire during the next one.
  vi.clearAllTimers();
}

afterEach(() => {
  vi.clearAllTimers();
});

test("slips against the backend", async () => {
  // With `N` 10 and `FROM` 41, the seeds 41 to 50 are run.
  const n = Number(process.env.N ?? 150);
  const from = Number(process.env.FROM ?? 1);
  for (let seed = from; seed < from + n; seed++) await run(seed);
  // Written once, after the last seed: the counts first, then the kept details.
  writeFileSync(
    "build/betslip-tester.log",
    [...counts].map(([k, v]) => `${v} ${k}`).join("\n") + "\n\n" + log.join("\n"),
  );
  expect(1).toBe(1);
}, 600_000);
