import type { JsonObject } from "@/core/backend/protocol";

/** Games that start within this many seconds from now; 0 sets no limit. */
export const buildTimeRangeFilter = (seconds = 0): JsonObject => ({
  "@now": seconds === 0 ? { "@gte": 0 } : { "@gte": 0, "@lt": seconds },
});
