import type { LoadFlags } from "@/core/config/FeatureFlagService";

/** How long the service may take, in milliseconds. */
const timeout = 10_000;

/** Asks the site's GrowthBook service. Its library loads with the first question. */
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
