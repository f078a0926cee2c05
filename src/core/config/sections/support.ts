/*
 * Reads the settings of the support chats and of the floating button that opens chats. Most
 * providers differ in what identifies the site to them, so each has its own shape. Values read
 * with a bare `jsonObject()` stay raw objects, which whoever uses them has to take apart.
 */
import { runningPlatform } from "@/core/platform/runningPlatform";
import {
  at,
  type Infer,
  jsonObject,
  object,
  perPlatform,
  type Schema,
} from "../../parsing/schemas";
import { boolean, text } from "../settingSchemas";

const zendeskKeys = object({ channelKey: perPlatform(text()), key: text() });

/** The key for this platform if there is one, else the general one. */
const zendeskKey: Schema<string> = (raw, path) => {
  const { channelKey, key } = zendeskKeys(raw, path);
  // An empty platform key gives way to the general one too, which `??` would not do.
  return channelKey || key;
};

export const support = object({
  quillanChat: {
    enabled: boolean(),
    baseUrl: text(),
    darkMode: text("auto"),
    websiteToken: jsonObject(),
  },
  zendeskChat: { enabled: boolean(), baseUrl: text(), key: at("", zendeskKey) },
  tidioChat: { enabled: boolean(), baseUrl: text(), jsSourceName: text() },
  liveChat: { enabled: boolean(), licenseId: text(), groupId: jsonObject() },
  liveAgent: { enabled: boolean(), baseUrl: text(), buttonId: jsonObject(), siteId: jsonObject() },
  freshChat: {
    enabled: boolean(),
    appId: at(`${runningPlatform}.app_id`, text()),
    appKey: at(`${runningPlatform}.app_key`, text()),
    domain: at(`${runningPlatform}.domain`, text()),
  },
  comm100: at("comm_100", {
    enabled: boolean(),
    baseUrl: text(),
    planId: jsonObject(),
    siteId: jsonObject(),
  }),
  zohoSalesIq: {
    enabled: boolean(),
    baseUrl: text("https://salesiq.zohopublic.com"),
    widgetCode: text(),
  },
});

export const mainFabButton = object({
  enabled: boolean(),
  supportChat: { enabled: boolean() },
  bettingAssistanceChat: { enabled: boolean(), baseUrl: text(), token: jsonObject() },
  socialEngineChat: { enabled: boolean() },
});

export type SupportChatsConfig = Infer<typeof support>;
/**
 * A union of the providers' shapes: `enabled` is the one field they all share, so narrow it before
 * reading others, such as `baseUrl`, which `liveChat` lacks.
 */
export type ChatProviderConfig = SupportChatsConfig[keyof SupportChatsConfig];
