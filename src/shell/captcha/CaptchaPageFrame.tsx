/*
 * Loads generated HTML into a web frame, with the request's origin as its base address, and turns
 * the frame's callbacks into calls on the host or lines in the log. Events from the page go to
 * `host.handlePageEvent`, and a main frame that fails to load cancels the challenge. Addresses are
 * logged through `describe` and console text through the redaction, so neither is written as it
 * came.
 */
import { buildCaptchaPageHtml } from "@/core/backend/captcha/buildCaptchaPageHtml";
import type { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import type { CaptchaChallengeRequest } from "@/core/backend/captcha/CaptchaChallengeRequest";
import { captchaNavigationPolicy } from "@/core/backend/captcha/captchaNavigationPolicy";
import { redactCaptchaLogText } from "@/core/backend/captcha/redactCaptchaLogText";
import { buildSettings } from "@/core/config/buildSettings";
import { log } from "@/core/diagnostics/log";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { WebFrame } from "@/core/platform/WebFrame";

interface Props {
  readonly request: CaptchaChallengeRequest;
  readonly host: CaptchaChallengeHost;
}

/**
 * The web page that runs the CAPTCHA and sends its token to the app. It can only open its own site and
 * that of the CAPTCHA service.
 */
export function CaptchaPageFrame({ request, host }: Props) {
  const { action, origin, version } = request;
  return (
    <WebFrame
      page={{
        html: buildCaptchaPageHtml(request, buildSettings.recaptchaUrl),
        baseUrl: origin.href,
      }}
      isTransparent={version === 3}
      onMessage={(name, event) => {
        // Messages with another name, and values that aren't JSON objects, are dropped without a
        // trace.
        if (name === "recaptchaEvent" && isJsonObject(event)) host.handlePageEvent(event);
      }}
      onNavigate={(url, isMainFrame) => {
        const isAllowed = captchaNavigationPolicy(url, origin);
        if (!isAllowed) {
          note(`Blocked CAPTCHA WebView navigation: ${describe(url)}, mainFrame=${isMainFrame}.`);
        }
        return isAllowed;
      }}
      onLoad={(url) => {
        note(`CAPTCHA WebView loaded for action=${action}; ${describe(url)}, version=v${version}.`);
      }}
      onError={({ url, isMainFrame, status, type, description }) => {
        const what = `action=${action}, ${describe(url)}, mainFrame=${isMainFrame}`;
        // With a status, the server did answer: that is logged and the challenge goes on. Without
        // one, loading itself failed, which ends the challenge if it was the main frame. A failed
        // image or script inside the page doesn't.
        if (status !== undefined) {
          note(`CAPTCHA WebView HTTP error: ${what}, status=${status}.`);
          return;
        }
        // Only the length of the description is logged, not its text.
        note(
          `CAPTCHA WebView resource error: ${what}, type=${type}, descriptionLength=${description.length}.`,
        );
        if (isMainFrame) host.cancel("captcha_main_frame_load_error");
      }}
      onConsole={(level, text) => {
        // Lets through only text that contains "error" or "invalid", in upper or lower case.
        if (!/error|invalid/i.test(text)) return;
        note(`CAPTCHA WebView console: level=${level}, message=${redactCaptchaLogText(text)}`);
      }}
    />
  );
}

const note = (text: string) => log("captcha", text);

/** The whole address never goes to the log: it may contain keys. */
function describe(url: string) {
  if (!URL.canParse(url)) return "host=-";
  const { hostname, protocol } = new URL(url);
  // `protocol` ends in a colon, which the slice cuts off: "https:" becomes "https". An address
  // without a host, such as about:blank, gives "host=-, scheme=about".
  return `host=${hostname || "-"}, scheme=${protocol.slice(0, -1)}`;
}
