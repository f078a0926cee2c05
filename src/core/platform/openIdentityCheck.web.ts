/*
 * Shows the identity check in an iframe over the whole window and talks to it by messages. The
 * page says "ready" and gets the token, asks for another with "expired", and reports its progress
 * until "end" settles the result. Settling also removes the frame and the listeners.
 */
import type { IdentityCheckResult, OpenIdentityCheck } from "./IdentityCheck";
import { watchBackButton } from "./watchBackButton";

/**
 * A stand-in for Sumsub's library: a page on the app's own host. Phone builds without the library use
 * this file too, and there every check fails.
 */
export const openIdentityCheck: OpenIdentityCheck = ({ token, language, renewToken, onStatus }) => {
  if (typeof document === "undefined") {
    const error = new Error("This build has no identity check");
    return { result: Promise.reject(error), dismiss: () => undefined };
  }
  const frame = document.createElement("iframe");
  Object.assign(frame, { src: "/identity-check", title: "Identity check", lang: language });
  frame.style.cssText = "position:fixed;inset:0;width:100%;height:100%;border:0;z-index:1";
  let end: (result: IdentityCheckResult) => void = () => undefined;
  const result = new Promise<IdentityCheckResult>((resolve) => {
    end = resolve;
  });
  // The target origin makes the browser drop the token if the frame has gone to another site.
  const send = (next?: string) =>
    frame.contentWindow?.postMessage({ token: next }, location.origin);
  const onMessage = async ({ source, data }: MessageEvent) => {
    // Other windows and frames can post messages here too; those are ignored.
    if (source !== frame.contentWindow) return;
    const { name, status } = data;
    if (name === "ready") send(token);
    else if (name === "expired") send(await renewToken());
    else if (name === "status") onStatus(status);
    else if (name === "end") end({ isSuccess: data.isSuccess, status });
  };
  // Listens before the frame is added, so that its "ready" can't be missed.
  addEventListener("message", onMessage);
  document.body.append(frame);
  // Ends the check at once, without asking the page. If the result is settled already, this
  // changes nothing.
  const dismiss = () => end({ isSuccess: false, status: "Initial" });
  const stopWatching = watchBackButton(dismiss);
  return {
    result: result.finally(() => {
      stopWatching();
      removeEventListener("message", onMessage);
      frame.remove();
    }),
    dismiss,
  };
};
