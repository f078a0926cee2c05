import type { JsonObject } from "@/core/backend/protocol";

/** Games that start from now on, within so many seconds; 0 sets no end. */
export const buildTimeRangeFilter = (seconds = 0): JsonObject => ({
  "@now": seconds === 0 ? { "@gte": 0 } : { "@gte": 0, "@lt": seconds },
});
