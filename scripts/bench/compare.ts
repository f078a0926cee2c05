/** Long enough for a clock that counts milliseconds. */
const shortestBatch = 40;

const rounds = 11;

/** Keeps what was computed, so that no engine leaves the work out. */
export const kept: unknown[] = [];

/**
 * Measures one thing against another in turns, so that a busy machine slows both, and prints how many
 * times as long the first takes.
 */
export function compare(name: string, measured: () => unknown, reference: () => unknown) {
  const runs = [measured, reference].map((run) => ({ run, times: findBatch(run) }));
  const results = runs.map((): number[] => []);
  for (let round = 0; round < rounds; round++) {
    runs.forEach(({ run, times }, index) => {
      results[index]?.push(measure(run, times) / times);
    });
  }
  const [time = 0, referenceTime = 0] = results.map(median);
  const engine = "HermesInternal" in globalThis ? "hermes" : "node";
  const times = `${showTime(time)} to ${showTime(referenceTime)}`;
  console.log(`${name}: ${showRatio(time / referenceTime)} (${times}, ${engine})`);
}

/** As "1.24 ×", or as "1 in 250" where the digits would hide what was won. */
export const showRatio = (ratio: number): string =>
  ratio < 0.05 ? `1 in ${Math.round(1 / ratio)}` : `${Number(ratio.toPrecision(3))} ×`;

/** How many runs fill a batch. Finding out warms the engine up. */
function findBatch(run: () => unknown) {
  let times = 1;
  while (measure(run, times) < shortestBatch) times *= 2;
  return times;
}

function measure(run: () => unknown, times: number) {
  const start = Date.now();
  for (let time = 0; time < times; time++) kept[0] = run();
  return Date.now() - start;
}

export function median(times: readonly number[]) {
  return [...times].sort((one, other) => one - other)[times.length >> 1] ?? 0;
}

export function showTime(milliseconds: number) {
  return milliseconds < 1
    ? `${(milliseconds * 1000).toPrecision(3)} µs`
    : `${milliseconds.toPrecision(3)} ms`;
}
