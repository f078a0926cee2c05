/*
 * Builds the page for the Tidio chat, whose script announces through an event or its API that it
 * is ready.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import type { WebChat } from "../WebChat";

export function findTidioChat(): WebChat | undefined {
  const { enabled, baseUrl, jsSourceName } = siteConfig().support.tidioChat;
  // Joined without a separator, so one of the two values must bring the slash.
  const scriptUrl = baseUrl + jsSourceName;
  if (!enabled || !isSecureAddress(baseUrl) || !jsSourceName) return undefined;
  // The snippet registers `greet` before adding the script, so that the ready event finds a
  // listener.
  return {
    scriptUrl,
    places: [new URL(baseUrl).origin],
    openScript: "window.tidioChatApi.open();",
    snippet: `<script>
const greet = () => {
  window.tidioChatApi.show();
  tell("chatReady");
  window.tidioChatApi.on("close", () => tell("closeWindow"));
};
if (window.tidioChatApi) window.tidioChatApi.on("ready", greet);
else document.addEventListener("tidioChat-ready", greet);
const script = document.createElement("script");
script.src = ${write(scriptUrl)};
document.body.append(script);
</script>`,
  };
}
