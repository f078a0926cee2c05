/*
 * Runs the session timer and the reality check clock through simulated days of sleep,
 * reconnections, game changes and answers. Beside the real controllers, two Expected objects keep
 * their own account of when each reminder is due. A reminder that is early, repeated or missed
 * adds a line to `faults`, and the test demands that the list stays empty.
 */
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { Random } from "../../../../sandbox/Random";
import { RealityCheckClock } from "./RealityCheckClock";
import { SessionDurationController, type StayAnswers } from "./SessionDurationController";

const [second, minute, hour] = [1000, 60_000, 3_600_000];

/** Checks one reminder: that it comes once, and on time. */
class Expected {
  /**
   * Infinity means that no reminder is expected: `check` can then never find it late, and any
   * showing counts as early.
   */
  due = Number.POSITIVE_INFINITY;
  isShown = false;

  constructor(
    private readonly name: string,
    private readonly faults: string[],
  ) {}

  wait(ms: number) {
    // A negative wait counts as due now.
    this.due = Date.now() + Math.max(ms, 0);
    this.isShown = false;
  }

  show() {
    if (this.isShown) this.faults.push(`${this.name}: twice`);
    if (Date.now() < this.due) this.faults.push(`${this.name}: ${this.due - Date.now()} ms early`);
    this.isShown = true;
  }

  /** `wokeAt`: when the phone last woke up. A reminder that was due before shows then. */
  check(wokeAt: number) {
    // Timers can't fire during sleep, so the two seconds run from the later moment. Due at 10:00
    // and awake since 10:30, a reminder has until 10:30:02.
    const isLate = Date.now() > Math.max(this.due, wokeAt) + 2 * second;
    if (isLate && !this.isShown) this.faults.push(`${this.name}: missed`);
  }
}

/** Simulates a day in which the phone sleeps at random. Returns what went wrong with the reminders. */
function liveThroughADay(random: Random): string[] {
  const faults: string[] = [];
  const backend = new FakeBackend();
  const player = Object.assign(new FakePlayer(), { logout() {}, reloadUserInfo() {} });
  const length = random.pick([30, 60, 240]);
  const interval = random.pick([10, 15, 60]) * minute;

  const session = new Expected("session", faults);
  let answers: StayAnswers | undefined;
  // Stands in for the dialog: it records the showing and keeps the callbacks, so that the `answer`
  // event can reply later.
  const duration = new SessionDurationController(backend, player, (_minutes, given) => {
    session.show();
    answers = given;
    return () => undefined;
  });
  const game = new Expected("game", faults);
  const clock = new RealityCheckClock(backend, player, new FakePhone().preferences);
  // Listeners may be called for other changes too, so only the step from not due to due counts as
  // a showing.
  let wasDue = false;
  clock.addListener(() => {
    if (clock.isDue && !wasDue) game.show();
    wasDue = clock.isDue;
  });
  // Milliseconds played in earlier games since the last answer; the current game's time is added
  // when it is left.
  let played = 0;
  let openedAt = 0;
  let leaveGame: (() => void) | undefined;

  for (const controller of [duration, clock]) controller.start();
  const loadProfile = () => player.load({ session_duration: length });
  loadProfile();
  session.wait(length * minute);

  let wokeAt = Date.now();
  const visibility = vi.spyOn(document, "visibilityState", "get");
  const show = (state: DocumentVisibilityState) => {
    // The state must change before the event, since listeners read it when they are called.
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event("visibilitychange"));
  };
  const events = {
    /** The clock goes on, but timers stop after a while. */
    sleep() {
      show("hidden");
      vi.advanceTimersByTime(random.pick([0, random.between(0, 5 * minute)]));
      // Moves the clock without firing timers, unlike the line above, which runs them for up to
      // five minutes.
      vi.setSystemTime(Date.now() + random.between(0, random.pick([minute, hour, 8 * hour])));
      wokeAt = Date.now();
      show("visible");
    },
    look: () => vi.advanceTimersByTime(random.between(0, 20 * minute)),
    glance: () => vi.advanceTimersByTime(random.between(0, 5 * second)),
    // The expectations stay as they are: a new connection must neither postpone the reminder nor
    // repeat it.
    breakConnection() {
      backend.reconnect();
      loadProfile();
    },
    changeGame() {
      if (leaveGame) played += Date.now() - openedAt;
      leaveGame?.();
      game.wait(Number.POSITIVE_INFINITY);
      leaveGame = random.next() < 0.8 ? clock.play(interval / second) : undefined;
      openedAt = Date.now();
      // Time played carries over between games: after 7 of 10 minutes, the next game's reminder is
      // due in 3.
      if (leaveGame) game.wait(interval - played);
    },
    answer() {
      if (answers) {
        answers.onStay();
        answers = undefined;
        session.wait(length * minute);
      }
      if (clock.isDue) {
        clock.restart();
        [played, openedAt] = [0, Date.now()];
        game.wait(interval);
      }
    },
  };
  for (const end = Date.now() + 24 * hour; Date.now() < end; ) {
    random.pick(Object.values(events))();
    for (const reminder of [session, game]) reminder.check(wokeAt);
  }
  leaveGame?.();
  for (const controller of [duration, clock]) controller.dispose();
  // Each day installs its own spy, so this one must not outlive the day.
  visibility.mockRestore();
  return faults;
}

test("on a phone that sleeps at random, each reminder comes once, and within two seconds", () => {
  setSiteConfigJson({
    options: { user_profile_settings: { session_duration: { pop_up: { enabled: true } } } },
  });
  // The day is the seed, so a failing day can be repeated from the number in the message.
  for (let day = 0; day < 100; day++) {
    const faults = liveThroughADay(new Random(day));
    expect(faults, `day ${day}`).toEqual([]);
  }
});
