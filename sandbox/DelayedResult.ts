import type { Json } from "../src/core/backend/protocol";

/** What a command returns that takes its time: it goes on after so long, on the world's clock. */
export class DelayedResult {
  constructor(
    readonly ms: number,
    readonly goOn: () => Json | DelayedResult,
  ) {}
}
