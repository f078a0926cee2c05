/*
 * Describes three extra sockets as plain data: where each connects, which message marks a
 * reconnect, and what answer stands in for a command that failed. The URLs come from functions, so
 * the configuration is read when they are called, not on import. A feature that is switched off
 * has the URL `undefined`.
 */
import { buildSettings } from "@/core/config/buildSettings";
import { isDudInsightsEnabledForLive } from "@/core/config/isDudInsightsEnabledForLive";
import { siteConfig } from "@/core/config/siteConfig";
import type { Feed } from "./AuxiliarySocket";
import { pruneNullParams } from "./pruneNullParams";

/** Sends the live games for which a third-party service has betting hints. */
export const dudInsightsFeed: Feed = {
  name: "bet insights",
  readUrl: () =>
    isDudInsightsEnabledForLive() ? siteConfig().features.dudInsight.live.url : undefined,
  reconnectMarker: { reconnect: true },
  failsAtOnce: true,
  // Unlike in the other two feeds, no id is needed here: the failure carries the whole command.
  failureOf: (command) => ({
    error:
      "Spirex Dud Live socket disable. Can't send the data to the socket. Please, check the connection to the socket",
    message: command,
  }),
};

export const jackpotFeed: Feed = {
  name: "jackpots",
  readUrl: () => (siteConfig().jackpot.enabled ? siteConfig().jackpot.url : undefined),
  reconnectMarker: { Status: 0, RequestId: "RECONNECT" },
  prepare: pruneNullParams,
  // A command without a `RequestId` gets no failure, since nothing could match it to its request.
  failureOf: ({ RequestId }) => (RequestId ? { Status: 0, RequestId } : undefined),
};

/** Achievements and other data of the gamification service. */
export const apiFeed: Feed = {
  name: "gamification",
  readUrl: () => {
    const { enabled, devUrl, stageUrl, prodUrl } = siteConfig().backendApi;
    const urls = { dev: devUrl, stage: stageUrl, prod: prodUrl };
    // For example, the environment "stage" picks `stageUrl`.
    return enabled ? urls[buildSettings.environment] : undefined;
  },
  reconnectMarker: { ok: true, rid: "RECONNECT" },
  failureOf: ({ rid }) => (rid ? { ok: false, rid } : undefined),
};
