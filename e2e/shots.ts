import type { OpenApp } from "./support/openApp";

/** The pictures that `npm run shots` takes: each name with the way to what it shows. */
export const shots: Readonly<Record<string, (app: OpenApp) => Promise<unknown>>> = {
  first_page: async () => {},
  under_construction: ({ openPage }) => openPage("GamePage", { gameId: 1 }),
};
