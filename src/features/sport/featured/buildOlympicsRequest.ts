import type { Command } from "@/core/backend/protocol";
import { headMarketCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/** All live and upcoming games of competitions that the backend marks as Olympic. */
export const buildOlympicsRequest = (): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      sport: { type: { "@nin": [1, 4] } },
      competition: { info: { is_olympic: true } },
      market: headMarketCondition,
    },
  },
  rid: "OLYMPICS",
});
