import { runningPlatform } from "@/core/platform/runningPlatform";
import { at, group, type Kind, map, perPlatform, type ValueOf } from "../../parsing/kinds";
import { flag, text } from "../settingKinds";

const zendeskKeys = group({ channelKey: perPlatform(text()), key: text() });

/** The platform's own key where there is one. */
const zendeskKey: Kind<string> = (found, path) => {
  const { channelKey, key } = zendeskKeys(found, path);
  return channelKey || key;
};

export const support = group({
  quillanChat: { enabled: flag(), baseUrl: text(), darkMode: text("auto"), websiteToken: map() },
  zendeskChat: { enabled: flag(), baseUrl: text(), key: at("", zendeskKey) },
  tidioChat: { enabled: flag(), baseUrl: text(), jsSourceName: text() },
  liveChat: { enabled: flag(), licenseId: text(), groupId: map() },
  liveAgent: { enabled: flag(), baseUrl: text(), buttonId: map(), siteId: map() },
  freshChat: {
    enabled: flag(),
    appId: at(`${runningPlatform}.app_id`, text()),
    appKey: at(`${runningPlatform}.app_key`, text()),
    domain: at(`${runningPlatform}.domain`, text()),
  },
  comm100: at("comm_100", { enabled: flag(), baseUrl: text(), planId: map(), siteId: map() }),
  zohoSalesIq: {
    enabled: flag(),
    baseUrl: text("https://salesiq.zohopublic.com"),
    widgetCode: text(),
  },
});

export const mainFabButton = group({
  enabled: flag(),
  supportChat: { enabled: flag() },
  bettingAssistanceChat: { enabled: flag(), baseUrl: text(), token: map() },
  socialEngineChat: { enabled: flag() },
});

export type SupportChatsConfig = ValueOf<typeof support>;
export type ChatProviderConfig = SupportChatsConfig[keyof SupportChatsConfig];
