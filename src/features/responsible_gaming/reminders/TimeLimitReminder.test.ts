/*
 * Lets the reminder run against a simulated player, with a loader whose answers come from the
 * test's own count of played minutes. After each simulated minute, the warnings given are compared
 * with those due, and every deviation is kept as a text, so an empty list means success. The
 * second test covers loads that answer `undefined`. Both drive the clock by hand and so need fake
 * timers.
 */
import { expect, test, vi } from "vitest";
import { Random } from "../../../../sandbox/Random";
import { TimeLimitReminder } from "./TimeLimitReminder";

const minute = 60_000;
const day = 24 * 60 * minute;

/** The errors in the warnings of a player who plays now and then for five days. */
async function playForDays(random: Random): Promise<string[]> {
  const faults: string[] = [];
  const limit = random.pick([30, 60, 240]);
  let [today, played, overdue] = [0, 0, 0];
  const warned = new Set<string>();
  const nameOf = (mark: number) => `day ${today}, ${mark} %`;
  // With a limit of 30 minutes, the mark of 50 is due from 15 played minutes on.
  const isDue = (mark: number) => played >= (limit * mark) / 100;
  const reminder = new TimeLimitReminder(
    {
      timeLimits: async () => ({ daily: limit, weekly: 0, monthly: 0 }),
      timeLeft: async () => ({ daily: limit - played }),
    },
    (_period, mark) => {
      // The name holds the day, so the same mark may come again on the next day without counting
      // as a repeat.
      if (warned.has(nameOf(mark))) faults.push(`${nameOf(mark)}: twice`);
      if (!isDue(mark)) faults.push(`${nameOf(mark)}: early`);
      warned.add(nameOf(mark));
    },
  );
  const play = async () => {
    await vi.advanceTimersByTimeAsync(minute);
    // The day's limit starts again at midnight.
    if (Math.floor(Date.now() / day) !== today) played = 0;
    today = Math.floor(Date.now() / day);
    played += 1;
    const missing = [50, 100].filter((mark) => isDue(mark) && !warned.has(nameOf(mark)));
    overdue = missing.length > 0 ? overdue + 1 : 0;
    // A warning may lag for two played minutes; the third in a row is a fault.
    if (overdue > 2) faults.push(`${nameOf(missing[0]!)}: late`);
  };
  reminder.start();
  for (const end = Date.now() + 5 * day; Date.now() < end; ) {
    for (let minutes = random.between(1, 120); minutes > 0; minutes--) await play();
    // The player is away: the backend counts no time.
    vi.setSystemTime(Date.now() + random.between(0, day / 3));
    // The connection is back.
    reminder.look();
  }
  reminder.dispose();
  return faults;
}

test("players hear once a day that half of their time is used, and that all of it is", async () => {
  for (let seed = 0; seed < 20; seed++) {
    expect(await playForDays(new Random(seed)), `seed ${seed}`).toEqual([]);
  }
});

test("without an answer it goes on from what was known, or from the whole limit", async () => {
  const warnings: string[] = [];
  const timeLimits = vi.fn(async () => ({ daily: 60, weekly: 0, monthly: 0 }));
  const warn = (period: string, mark: number) => warnings.push(`${period} ${mark}`);
  const reminder = new TimeLimitReminder({ timeLimits, timeLeft: async () => undefined }, warn);
  reminder.start();
  timeLimits.mockResolvedValueOnce(undefined as never);
  // The first look, after one minute, gets no limits but starts the count from there. Half of 60
  // minutes is therefore used up at minute 31, not at 30.
  await vi.advanceTimersByTimeAsync(30 * minute);
  expect(warnings).toEqual([]);
  await vi.advanceTimersByTimeAsync(minute);
  expect(warnings).toEqual(["daily 50"]);
  reminder.dispose();
});
