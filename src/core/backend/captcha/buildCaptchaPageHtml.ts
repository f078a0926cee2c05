import type { CaptchaChallengeRequest } from "./CaptchaChallengeRequest";

/**
 * The page that gets a token from the reCAPTCHA service at `recaptchaUrl`. Sends its events to the app
 * as messages named "recaptchaEvent", each with the request's id and nonce.
 */
export function buildCaptchaPageHtml(request: CaptchaChallengeRequest, recaptchaUrl: string) {
  const { id, nonce, action, siteKey, version, language } = request;
  const isVisible = version === 2;
  const render = isVisible ? "explicit" : siteKey;
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
html, body, #recaptcha-container {
  width: 100%; height: 100%; margin: 0; padding: 0;
  background: ${isVisible ? "#ffffff" : "transparent"};
}
body, #recaptcha-container { display: flex; align-items: center; justify-content: center; }
body { overflow: hidden; }
</style>
<script>
const siteKey = ${escapeForInlineScript(siteKey)};
const action = ${escapeForInlineScript(action)};
const requestId = ${escapeForInlineScript(id)};
const nonce = ${escapeForInlineScript(nonce)};
const emit = (event) => callApp("recaptchaEvent", { ...event, requestId, nonce, action });
const emitToken = (token) => emit({ type: "token", token });
const emitError = (error) => emit({ type: "error", error });
window.onRecaptchaLoad = () => {${isVisible ? showBox : runUnseen}};
// The service's first script loads a second one. An internet provider that blocks the service may answer
// with a web page instead of either.
const missScript = () => emitError("google_script_not_loaded");
addEventListener("error", ({ target }) => target.localName === "script" && missScript(), true);
</script>
<script async defer onload="window.grecaptcha || missScript()" src="${recaptchaUrl}/recaptcha/api.js?onload=onRecaptchaLoad&amp;render=${render}&amp;hl=${language}"></script>
</head>
<body><div id="recaptcha-container"></div></body>
</html>`;
}

const showBox = `
  grecaptcha.render("recaptcha-container", {
    sitekey: siteKey,
    theme: "light",
    callback: emitToken,
    "expired-callback": () => emit({ type: "expired" }),
    "error-callback": () => emitError("google_error_callback"),
  });
`;

const runUnseen = `
  grecaptcha.ready(() => {
    const fail = () => emitError("google_execute_rejected");
    grecaptcha.execute(siteKey, { action }).then(emitToken, fail);
  });
`;

/** A string literal that can't close the script or open a tag. */
function escapeForInlineScript(value: string): string {
  const toCode = (letter: string) => `\\u00${letter.charCodeAt(0).toString(16)}`;
  return JSON.stringify(value).replace(/[<>&]/g, toCode);
}
