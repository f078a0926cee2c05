import { currentFlavor } from "@/core/brand/currentFlavor";
import { log } from "@/core/diagnostics/log";
import { sendMetaEvent } from "@/core/platform/metaAnalytics";

/** Sends an event to Meta, for brands that advertise there. Never throws. */
export function logMetaAppEvent(name: string) {
  if (!currentFlavor().hasMetaAnalytics) return;
  try {
    sendMetaEvent(name);
  } catch (error) {
    log("analytics", `Meta event ${name} not sent: ${error}`);
  }
}
