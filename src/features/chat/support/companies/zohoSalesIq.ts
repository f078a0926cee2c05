/*
 * Builds the page for the Zoho SalesIQ chat, which calls a `ready` function that the page has
 * defined beforehand.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import type { WebChat } from "../WebChat";

export function findZohoSalesIqChat(): WebChat | undefined {
  const { enabled, baseUrl, widgetCode } = siteConfig().support.zohoSalesIq;
  if (!enabled || !isSecureAddress(baseUrl) || !widgetCode) return undefined;
  // Encoding keeps characters such as "&" in the code from splitting the query.
  const scriptUrl = `${baseUrl}/widget?wc=${encodeURIComponent(widgetCode)}`;
  // `$zoho` must exist before the script loads. Minimizing the window counts as closing it, and
  // the optional calls tolerate absent parts.
  return {
    scriptUrl,
    places: [new URL(baseUrl).origin],
    openScript: `$zoho.salesiq.floatwindow.visible("show");`,
    snippet: `<script>
window.$zoho = {
  salesiq: {
    values: {},
    ready() {
      const { floatbutton, floatwindow } = $zoho.salesiq;
      floatbutton?.visible?.("hide");
      tell("chatReady");
      floatwindow?.minimize?.(() => tell("closeWindow"));
      floatwindow?.close?.(() => tell("closeWindow"));
    },
  },
};
const script = document.createElement("script");
Object.assign(script, { id: "zsiqscript", src: ${write(scriptUrl)}, defer: true });
document.head.append(script);
</script>`,
  };
}
