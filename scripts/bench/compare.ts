/** Minimum length of a batch in ms, since the clock only counts whole milliseconds. */
const shortestBatch = 40;

const rounds = 11;

/** Holds the results, so that no engine optimises the work away. */
export const kept: unknown[] = [];

/**
 * Measures a function against a reference, alternating so that a busy machine slows both, and prints the
 * ratio.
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

/** For example "1.24 ×", or "1 in 250" for small ratios. */
export const showRatio = (ratio: number): string =>
  ratio < 0.05 ? `1 in ${Math.round(1 / ratio)}` : `${Number(ratio.toPrecision(3))} ×`;

/** Finds how many runs fill a batch. This also warms up the engine. */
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
