import { TurboModuleRegistry } from "react-native";

interface MetaAnalytics {
  logEvent(event: { readonly name: string }): void;
}

/** Sends an event to Meta. Does nothing in builds without the brand's native module. */
export function sendMetaEvent(name: string) {
  const part = TurboModuleRegistry.get("diz.ezi/meta_analytics") as MetaAnalytics | null;
  part?.logEvent({ name });
}
