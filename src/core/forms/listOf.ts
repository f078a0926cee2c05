import type { Json } from "@/core/backend/protocol";

/** The members of a list; none of anything else. */
export const listOf = (found: Json | undefined): readonly Json[] =>
  Array.isArray(found) ? found : [];
