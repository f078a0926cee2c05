import type { LoadFlags } from "@/core/config/FeatureFlagService";

/**
 * Loads the site's flags from GrowthBook, however long that takes. The library is loaded on first use.
 */
export const loadFeatureFlags: LoadFlags = async (clientKey, hostUrl, attributes, isRepeated) => {
  const { GrowthBook, clearCache } = await import("@growthbook/growthbook");
  // Otherwise it sends no new request while the former one has no answer.
  if (isRepeated) await clearCache();
  const service = new GrowthBook({ apiHost: hostUrl, clientKey, attributes });
  const { success, error } = await service.init();
  const names = Object.keys(service.getFeatures());
  const flags = new Map(names.map((name) => [name, service.evalFeature(name).value]));
  service.destroy();
  if (!success) throw error ?? new Error("The feature flags couldn't be loaded.");
  return (name) => {
    const flag = flags.get(name);
    return typeof flag === "boolean" ? flag : undefined;
  };
};
