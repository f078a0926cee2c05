import type { JsonMap } from "../src/core/backend/protocol";

/** The site's configuration document, with the sandbox's own addresses as the client reached it. */
export function siteConfig(host: string): JsonMap {
  const onBoth = (value: string | boolean) => ({ android: value, ios: value });
  return {
    enabled: onBoth(true),
    corvex: { url: onBoth(`ws://${host}/socket`) },
    cms: { url: onBoth(`http://${host}`), media_url: onBoth(`http://${host}`), platform: 1 },
    partner: {
      id: 4,
      base_url: onBoth(host),
      min_age_user: 18,
      themes: ["rivolo_dark", "rivolo_light"],
    },
    versions: { min: "0.0.0", current: "0.0.0" },
    options: {
      default_language: "en_US",
      languages: { en_US: { enabled: true } },
      main_tabs: ["top", "live", "prematch", "coupon", "casino"],
      default_tab_index: 0,
    },
    order: { top: ["banners", "popular_matches", "upcoming_events", "footer"] },
  };
}
