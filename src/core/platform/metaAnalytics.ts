import { TurboModuleRegistry } from "react-native";

interface MetaAnalytics {
  logEvent(event: { readonly name: string }): void;
}

/** Tells Meta what happened. Builds without the brand's native part for it stay silent. */
export function sendMetaEvent(name: string) {
  const part = TurboModuleRegistry.get("diz.ezi/meta_analytics") as MetaAnalytics | null;
  part?.logEvent({ name });
}
