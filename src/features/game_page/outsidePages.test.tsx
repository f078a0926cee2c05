/*
 * Tests the two external pages of a game, hints and tracker, with a fake backend and a watched
 * frame in place of a real web page. `show` sets the configuration, wires the controllers, answers
 * the game's request and renders the chosen part. `say` then speaks for the page, `heard` takes
 * out what the app posted to it, and `frame.started` holds the URLs that were loaded. These
 * objects live in module variables that `show` fills, so it must come first in a test, and the
 * function it returns comes last. Time passes only when a test advances the timers.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { appGate } from "@/core/navigation/appGate";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { PinnedMarketsState } from "@/features/sport/event/PinnedMarketsState";
import { emptyRaceInfo } from "@/features/sport/event/RaceInfoModel";
import { PartnerStreamsController } from "@/features/sport/event/video/PartnerStreamsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakeInsights } from "~tests/FakeInsights";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { tryAsHostilePage } from "~tests/tryAsHostilePage";
import { watchWebFrame } from "~tests/watchWebFrame";
import { DudInsightsSection } from "./insights/components/DudInsightsSection";
import { TrackedTop } from "./tracker/components/TrackedTop";

const football = 1;
/**
 * Follows from the default site "brand.test" in `show`, so the two have to change together.
 */
const hints = "https://hints.brand.test";
const noAnimations = `{"type":"NO_ANIMATIONS"}`;

let backend: FakeBackend;
let session: UserSessionController;
let betslip: BetslipController;
let chat: ChatWidgetController;
let frame: ReturnType<typeof watchWebFrame>;

beforeEach(() => {
  // Has to be in place before `show` renders, and starts afresh for each test.
  frame = watchWebFrame();
});

/**
 * Renders the external tracker or hints of a live game with three outcomes, the last of which is
 * suspended.
 */
function show(
  part: "tracker" | "hints",
  {
    sport = football,
    fields = {},
    animation = {},
    site = "brand.test",
    hiddenScores = [],
  }: Partial<{
    sport: number;
    /**
     * Spread over the game last, so they can replace its defaults, such as the type 1.
     */
    fields: JsonObject;
    animation: JsonObject;
    site: string;
    /**
     * Ids of competitions. The game below is in competition 3.
     */
    hiddenScores: readonly number[];
  }> = {},
) {
  // Comes before the controllers and the view are built, so they find this configuration from the
  // start.
  setSiteConfigJson({
    partner: { id: 4, base_url: { android: site } },
    features: { dud_insight: { enabled: true, live: { enabled: true } }, animation },
    betting_options: { hidden_score_competitions: { enabled: true, competitions: hiddenScores } },
  });
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
  betslip = new BetslipController(backend, session);
  const pinned = new PinnedMarketsState(preferences);
  const page = new GameSubscriptionController(
    backend,
    preferences,
    pinned,
    async () => emptyRaceInfo,
  );
  // Sends the request that is answered below. The answer goes to the latest request, so nothing
  // that sends one may be put between the two.
  page.start(7);
  // The price of 0 is what makes outcome 13 suspended.
  const prices = { 11: 1.5, 12: 2.5, 13: 0 };
  const event = Object.fromEntries(
    Object.entries(prices).map(([id, price]) => [id, { id: Number(id), name: "X", price }]),
  );
  const game = { id: 7, type: 1, is_live: 1, market: { 5: { id: 5, event } }, ...fields };
  const region = { 2: { competition: { 3: { game: { 7: game } } } } };
  backend.answer(backend.sent.at(-1)?.rid ?? "", {
    subid: "5",
    data: { sport: { [sport]: { id: sport, region } } },
  });
  const insights = new FakeInsights();
  insights.tell(7);
  const Part = part === "hints" ? DudInsightsSection : TrackedTop;
  chat = new ChatWidgetController(session);
  const controllers = [session, betslip, chat, insights, new PartnerStreamsController(backend)];
  const { unmount } = renderWith(controllers, <Part page={page} />);
  // Lets the page transition end, since the frame with hints isn't mounted before that.
  act(() => void vi.advanceTimersByTime(300));
  // The view goes first, so that no component still listens when the controllers are disposed.
  return () => {
    unmount();
    page.dispose();
    betslip.dispose();
  };
}

/**
 * Posts JSON text under the name "action", the one name that the view with hints listens to.
 */
const say = (message: JsonObject) =>
  act(() => frame.props.onMessage?.("action", JSON.stringify(message)));

/** Messages sent to the page with hints since the last call, by kind. */
const heard = () =>
  Object.fromEntries(
    frame.post.mock.calls.splice(0).map(([{ action, data }, site]) => {
      // Checks the address of every message on the way. Of two messages with the same action, the
      // later one replaces the earlier in the result.
      expect(site).toBe(hints);
      return [action, data];
    }),
  );

test("each time it reports ready, the page with hints gets the game, the colours and the current slip", () => {
  const end = show("hints");
  say({ action: "ready" });
  expect(heard()).toMatchObject({
    open_game: { id: "7", skin_id: "4", clientId: "undefined_app" },
    set_color: { background_color: expect.stringMatching(/^#[\da-f]{6}$/) },
    betslipChange: { activeselections: "" },
  });
  // The list mixes text and a number, and the slip ends up with 12 alone. The strict comparison
  // after it also shows that the game and the colours aren't sent again.
  say({ action: "dudFromPostMessage", event: ["12", 11] });
  expect(heard()).toEqual({ betslipChange: { activeselections: "12" } });
  say({ action: "ready" });
  // The empty object merely demands that the message came, whatever its fields.
  expect(heard()).toMatchObject({ open_game: {}, betslipChange: { activeselections: "12" } });
  end();
});

// The last column counts toasts. Outcome 13 is suspended and 99 isn't in the game, and the player
// is told so in both cases. Text instead of a list, or an empty list, is passed over in silence.
test.each([
  ["closed", [13], 1],
  ["gone", [99], 1],
  ["no list", "13", 0],
  ["nothing", [], 0],
])("a hint that is %s adds nothing", (_, event, toasts) => {
  const end = show("hints");
  say({ action: "ready" });
  say({ action: "dudFromPostMessage", event });
  expect(betslip.selections).toEqual([]);
  expect(toastQueue.toasts).toHaveLength(toasts);
  end();
});

test("a hint is taken while the player sees it, and counts as recommended", () => {
  const end = show("hints");
  say({ action: "ready" });
  const take = () => {
    say({ action: "dudFromPostMessage", event: [12] });
    // Shows two things at once: an empty list means that nothing was added, and [true] means one
    // selection, marked as recommended.
    return betslip.selections.map(({ isRecommended }) => isRecommended);
  };
  const header = screen.getByRole("button", { name: "RECOMMENDED_DUD_INSIGHTS_TITLE" });
  // The app's lock, an alert, the chat's menu and the folded section. Each is undone before the
  // next begins, so a refusal has a single cause, and the last take shows that the same message
  // works once they are all gone.
  const covers: [cover: () => void, uncover: () => void][] = [
    [() => appGate.set("lock", true), () => appGate.set("lock", false)],
    [() => showAlert("Are you still there?"), () => alertQueue.reset()],
    [() => chat.openMenu(), () => chat.close()],
    [() => fireEvent.click(header), () => fireEvent.click(header)],
  ];
  for (const [cover, uncover] of covers) {
    act(cover);
    expect(take()).toEqual([]);
    act(uncover);
  }
  expect(take()).toEqual([true]);
  end();
});

test("hints that time out can be retried; if there are none, the section keeps its height", () => {
  const end = show("hints");
  // The page hasn't reported ready in all this time, so the note with the retry button replaces
  // it.
  act(() => void vi.advanceTimersByTime(15_000));
  fireEvent.click(screen.getByRole("button", { name: "LOADING.TRY_AGAIN" }));
  say({ action: "ready" });
  expect(screen.queryByText("GAME_VIEW.HINTS_ERROR")).toBeNull();
  say({ action: "hideBoostedWidget" });
  // Throws if the text is missing, so it needs no `expect`.
  screen.getByText("GAME_VIEW.NO_HINTS");
  end();
});

test("after an account switch the page with hints reloads, and may fail this time", () => {
  const end = show("hints");
  say({ action: "ready" });
  act(() => session.switchAccount({ userId: "8", authToken: "t" }));
  // The page was ready before the switch. That it can time out again shows that it is back to
  // loading.
  act(() => void vi.advanceTimersByTime(15_000));
  fireEvent.click(screen.getByRole("button", { name: "LOADING.TRY_AGAIN" }));
  say({ action: "ready" });
  // The messages from before the switch are still among the calls, but the later `open_game`, with
  // the new user's id, replaces the earlier one.
  expect(heard()).toMatchObject({ open_game: { clientId: "8" } });
  end();
});

test("a partner without a site has no hints, and no place for them", () => {
  const end = show("hints", { site: "" });
  expect(screen.queryByText("RECOMMENDED_DUD_INSIGHTS_TITLE")).toBeNull();
  end();
});

/**
 * Enabled but without a URL, which must count as not available.
 */
const on = { enabled: true };
const widget = { enabled: true, url: { android: "https://animation.test" } };
/**
 * The tracker's URL continues this path with the game's id, as in "/match/7" further down.
 */
const visualization = {
  ...{ enabled: true, url: { android: "https://visual.test/match" } },
  ...{ provider: "p", partner: "a", token: "t" },
};

// With both providers configured, football gets the widget, whose frame starts at localhost and
// not at its configured host. Without a usable widget the visualization steps in. Where the host
// is `undefined`, no frame may start at all.
test.each([
  [football, 1, { animation_widget: widget, animation_visualization: visualization }, "localhost"],
  [football, 1, { animation_visualization: visualization }, "visual.test"],
  [football, 2, { animation_widget: widget }, undefined],
  // Only one provider covers these sports.
  [37, 1, { animation_widget: widget, animation_visualization: visualization }, "visual.test"],
  [42, 1, { animation_visualization: visualization }, undefined],
  // Enabled, but without a URL.
  [football, 1, { animation_widget: on, animation_visualization: visualization }, "visual.test"],
  [football, 1, { animation_widget: on, animation_visualization: on }, undefined],
])("sport %i, type %i with %j is drawn by %s", (sport, type, animation, host) => {
  const end = show("tracker", { sport, fields: { type }, animation });
  // Comparing the whole list also proves that no second frame was started.
  expect(frame.started.map((url) => new URL(url).host)).toEqual(host ? [host] : []);
  end();
});

test("a game that begins on its open page gets its picture with a tap: it would move the prices", () => {
  const end = show("tracker", { fields: { type: 2 }, animation: { animation_widget: widget } });
  // The update carries just the changed type; the rest of the game stays as it was answered.
  const region = { 2: { competition: { 3: { game: { 7: { type: 1 } } } } } };
  act(() => backend.push("5", { sport: { [football]: { region } } }));
  act(() => void vi.advanceTimersByTime(300));
  expect(frame.started).toEqual([]);
  fireEvent.click(screen.getByRole("button", { name: "GAME_VIEW.SCOREBOARD" }));
  // Opening the scoreboard takes time too, and the frame starts after that.
  act(() => void vi.advanceTimersByTime(300));
  expect(frame.started).toHaveLength(1);
  end();
});

test("no picture tells guests a score that is kept from them", () => {
  // Competition 3 is the one the game belongs to, so a guest gets no frame until the account
  // switch below.
  const end = show("tracker", { animation: { animation_widget: widget }, hiddenScores: [3] });
  expect(frame.started).toEqual([]);
  act(() => session.switchAccount({ userId: "8", authToken: "t" }));
  act(() => void vi.advanceTimersByTime(300));
  expect(frame.started).toHaveLength(1);
  end();
});

test.each([
  ["hints", {}],
  ["tracker", { animation_widget: widget }],
  ["tracker", { animation_visualization: visualization }],
] as const)("a goal doesn't draw the page for %s with %j anew", (part, animation) => {
  const end = show(part, { animation });
  // Rendering the frame again would bring a new props object, so finding the same one afterwards
  // proves that the goal didn't reach it.
  const { props } = frame;
  const game = { 7: { info: { score1: "1" } } };
  const region = { 2: { competition: { 3: { game } } } };
  act(() => backend.push("5", { sport: { [football]: { region } } }));
  expect(frame.props).toBe(props);
  end();
});

test("names of teams are escaped in the URL of the other company's tracker", () => {
  // Characters that could break the URL, the JSON or a script around them: an unescaped "&", for
  // example, would end the parameter after "A ".
  const names = [`A & "B"`, "]</script> é"];
  const fields = { team1_name: names[0], team2_name: names[1] } as JsonObject;
  const end = show("tracker", { fields, animation: { animation_visualization: visualization } });
  const { pathname, searchParams } = new URL(frame.started[0] ?? "");
  // Reading the parameter undoes the URL's escaping and parsing undoes that of the JSON, so the
  // names must come back unchanged.
  expect([pathname, JSON.parse(searchParams.get("teamNames") ?? "")]).toEqual(["/match/7", names]);
  act(() => frame.props.onStatus?.("error"));
  fireEvent.click(screen.getByRole("button", { name: "LOADING.TRY_AGAIN" }));
  expect(frame.started).toHaveLength(2);
  end();
});

test("a game without a moving picture has room for its scoreboard", () => {
  const end = show("tracker", { animation: { animation_widget: widget } });
  // The attribute is text, hence the comparison with "true" and "false" in quotes.
  const isOpen = () =>
    screen.getByRole("button", { name: "GAME_VIEW.SCOREBOARD" }).getAttribute("aria-expanded");
  // The tracker reports through its console, where other output appears as well. A line that isn't
  // JSON must neither throw nor open the scoreboard.
  act(() => frame.props.onConsole?.("log", "not JSON"));
  expect(isOpen()).toBe("false");
  act(() => frame.props.onConsole?.("log", noAnimations));
  expect(isOpen()).toBe("true");
  end();
});

test.each([
  ["hints", hints, {}],
  ["tracker", "https://animation.test", { animation_widget: widget }],
  ["tracker", "https://visual.test", { animation_visualization: visualization }],
] as const)("as the page for %s at %s, a hostile one gets nothing", (part, site, animation) => {
  const end = show(part, { animation });
  expect(tryAsHostilePage(frame, site, vi.fn())).toEqual([]);
  expect(betslip.selections).toEqual([]);
  end();
});
