import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import type { ExternalDepositLimitData } from "./ExternalDepositLimitData";

interface Assistant extends ExternalDepositLimitData {
  /** The assistant's site, without a slash at the end. */
  readonly site: string;
  /** A secret that identifies messages from this page to the app. */
  readonly word: string;
}

/**
 * The HTML page that runs the assistant, a third-party script. The page tells the app how the
 * conversation ended: "success", "needs-review", "error" or "skip".
 */
export function buildRgAssistantHtml({ site, word, entranceCode, token }: Assistant): string {
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<title>RG Smart Assistant</title>
<script src="${new URL("/sdks/rg-smart-assistant-sdk.js", site).href}"></script>
</head>
<body>
<script>
(() => {
  const tell = (outcome) => callApp(${write(word)}, outcome);
  addEventListener("load", () => {
    try {
      const codes = {
        entranceCode: ${write(entranceCode)},
        modalToken: ${write(token)},
        language: ${write(languageCodeFor("short"))},
      };
      RGSmartAssistantSDK.init(codes, ({ status }) => {
        if (status === "success" || status === "needs-review") tell(status);
      });
      setTimeout(() => RGSmartAssistantSDK.openModal(), 1000);
    } catch {
      tell("error");
    }
  });
  addEventListener("click", ({ target }) => {
    if (target.id === "rg-smart-assistant-skip-link") tell("skip");
  });
})();
</script>
</body>
</html>`;
}
