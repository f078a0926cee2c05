import type { Json } from "../../../src/core/backend/protocol";

/** What an order lists, if it does. */
export const listOf = (raw: Json | undefined): readonly Json[] => (Array.isArray(raw) ? raw : []);
