/*
 * Builds the main socket with its CAPTCHA gate, and one extra socket for each live feed, and puts
 * them all in the locator. The gate and the main socket refer to each other, so they're joined in
 * steps. When the main connection is found dead, the feeds reconnect too.
 */
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { resolveCaptchaOrigin } from "@/core/backend/captcha/resolveCaptchaOrigin";
import { apiFeed, dudInsightsFeed, jackpotFeed } from "@/core/backend/feeds";
import { loadOrCreateSessionUid } from "@/core/backend/loadOrCreateSessionUid";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { openWebSocketChannel } from "@/core/backend/openWebSocketChannel";
import { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { loadFeatureFlags } from "@/core/platform/loadFeatureFlags";
import { Preferences } from "@/core/platform/Preferences";
import type { ServiceLocator } from "../ServiceLocator";
import type { Feature } from "./Feature";

/**
 * The keys are also the names under which the sockets are registered, so renaming one breaks
 * lookups such as that of "apiFeed" in achievements.
 */
const feeds = { apiFeed, jackpotFeed, dudInsightsFeed };

export const feedNames = Object.keys(feeds);

/**
 * Works only after the backend feature has registered its sockets, as it looks up each one by
 * name.
 */
export function reconnectFeeds(services: ServiceLocator) {
  for (const name of feedNames) services.get(AuxiliarySocket, name).reconnect();
}

/**
 * The connection to the backend, the CAPTCHA that its commands may require, and the connections to other
 * live feeds.
 */
export const backend: Feature = {
  register(services) {
    // Preferences must be in the locator before any feature registers, because this lookup runs at
    // once.
    const sessionUid = loadOrCreateSessionUid(services.get(Preferences));
    const socket = new CorvexSocket(openWebSocketChannel, sessionUid, services.get(NetworkLog));
    const challengeHost = new CaptchaChallengeHost();
    // The gate needs the socket's answers, so the socket is created first. Site settings, language
    // and session are passed as functions and read when asked for, so later changes count.
    const gate = new CaptchaGate({
      answers: socket.answers,
      send: (command, sid) => socket.queue.sendLogged(command, sid),
      currentSession: () => socket.session,
      challengeHost,
      originProvider: () => resolveCaptchaOrigin(siteConfig().partner.baseUrl),
      languageProvider: () => languageCodeFor("short"),
      isEnabled: () => !siteConfig().partner.useRecaptchaKey.enabled,
    });
    // Closes the circle: the queue and the socket can get their gate only now that it exists.
    socket.queue.gate = gate;
    socket.watcher = gate;
    services.registerInstance(CaptchaChallengeHost, challengeHost);
    services.registerInstance(CaptchaGate, gate);
    services.registerInstance(CorvexSocket, socket);
    services.registerInstance(FeatureFlagService, new FeatureFlagService(loadFeatureFlags));

    // All feeds share one type, so the name tells them apart.
    for (const [name, feed] of Object.entries(feeds)) {
      services.registerInstance(
        AuxiliarySocket,
        new AuxiliarySocket(feed, openWebSocketChannel),
        name,
      );
    }
    // Set after the loop, when each feed that reconnectFeeds looks up is registered.
    socket.onDeadConnection = () => reconnectFeeds(services);
  },
};
