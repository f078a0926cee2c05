import type { LoadFlags } from "@/core/config/FeatureFlagService";

/** In milliseconds. */
const timeout = 10_000;

/** Loads the site's flags from GrowthBook. The library is loaded on first use. */
export const loadFeatureFlags: LoadFlags = async (clientKey, hostUrl, attributes) => {
  const { GrowthBook } = await import("@growthbook/growthbook");
  const service = new GrowthBook({ apiHost: hostUrl, clientKey, attributes });
  const { success, error } = await service.init({ timeout });
  const names = Object.keys(service.getFeatures());
  const flags = new Map(names.map((name) => [name, service.evalFeature(name).value]));
  service.destroy();
  if (!success) throw error ?? new Error("The feature flags didn't come in time.");
  return (name) => {
    const flag = flags.get(name);
    return typeof flag === "boolean" ? flag : undefined;
  };
};
