/**
 * Start of the world's clock for journeys and pictures. Must be the same in every run: the games and the
 * pages' content depend on it.
 */
export const startOfWorld = Date.parse("2026-03-14T18:00:00Z");
