import type { Json } from "../../../src/core/backend/protocol";

/** Returns the value if it's a list, else an empty one. */
export const listOf = (raw: Json | undefined): readonly Json[] => (Array.isArray(raw) ? raw : []);
