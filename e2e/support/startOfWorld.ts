/**
 * When the worlds of journeys and pictures begin. Any moment will do, as long as it is the same in
 * every run: who plays whom, and what a page holds, depends on it.
 */
export const startOfWorld = Date.parse("2026-03-14T18:00:00Z");
