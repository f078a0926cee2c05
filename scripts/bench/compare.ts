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
  const ratio = Number((time / referenceTime).toPrecision(3));
  const engine = "HermesInternal" in globalThis ? "hermes" : "node";
  console.log(`${name}: ${ratio} × (${show(time)} to ${show(referenceTime)}, ${engine})`);
}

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

function median(times: readonly number[]) {
  return [...times].sort((one, other) => one - other)[times.length >> 1] ?? 0;
}

function show(milliseconds: number) {
  return milliseconds < 1
    ? `${(milliseconds * 1000).toPrecision(3)} µs`
    : `${milliseconds.toPrecision(3)} ms`;
}
