import type { BuiltInTexts } from "@/core/localization/RemoteTranslationsLoader";
import { en } from "./en";

/** The texts that come with the app: English at once, others when they are chosen. */
export const builtInTexts: BuiltInTexts = {
  english: en,
  others: {
    de: async () => (await import("./de")).de,
    ar: async () => (await import("./ar")).ar,
  },
};
