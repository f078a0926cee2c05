import { useEffect, useEffectEvent, useId, useImperativeHandle, useRef, useState } from "react";
import { isWebAddress } from "@/core/links/isWebAddress";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { useNotifier } from "@/core/state/useNotifier";
import { addToHead, buildPageScript } from "./buildPageScript";
import { FrameNavigationPolicy } from "./FrameNavigationPolicy";
import { isTrustedSender, ownAddress } from "./frameTrust";
import { receiveFrameMessage } from "./receiveFrameMessage";
import type { WebFrameProps } from "./WebFrameProps";

/** For pages given as HTML: runs the scripts that the frame posts, and passes clicked links on to it. */
const browserScript = `
addEventListener("message", ({ source, data }) => {
  if (source === window.parent) (0, eval)(data);
});
addEventListener("click", (event) => {
  const link = event.target.closest("a[href]:not([href^='#'])");
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  callApp(link.target === "_blank" ? "frame.window" : "frame.link", link.href);
});`;

/** A new `page` remounts the frame. */
export const WebFrame = (props: WebFrameProps) => (
  <BrowserFrame key={JSON.stringify(props.page)} {...props} />
);

function BrowserFrame(props: WebFrameProps) {
  const { page, script, allowsCamera, allowsLocation, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const name = useId();
  const [policy] = useState(() => new FrameNavigationPolicy());
  const [attempt, setAttempt] = useState(0);
  /** The addresses that links in the frame have opened, the latest last. */
  const [links, setLinks] = useState<readonly string[]>([]);

  const isLocked = useNotifier(appGate, ({ isLocked }) => isLocked);
  useEffect(() => {
    // A full-screen video would cover the app's lock screen.
    if (isLocked && document.fullscreenElement) document.exitFullscreen();
  }, [isLocked]);

  const url = links.at(-1) ?? ownAddress(props);
  const isTrusted = isTrustedSender({ ...props, trustsEveryone: false }, url);
  const rights = [
    "autoplay",
    "fullscreen",
    ...(allowsCamera && isTrusted ? ["camera", "microphone"] : []),
    ...(allowsLocation && isTrusted ? ["geolocation"] : []),
  ];
  const text = links.length === 0 && "html" in page ? page.html : undefined;
  const form = links.length === 0 && "url" in page ? page.form : undefined;

  const run = (code: string) => {
    // Only a page given as HTML runs posted scripts; any other would get them as a message, and could
    // read them.
    if (text !== undefined) frame.current?.contentWindow?.postMessage(code, "*");
  };
  useImperativeHandle(ref, () => ({
    run,
    post: (message, site) => frame.current?.contentWindow?.postMessage(message, site),
    reload: () => setAttempt(attempt + 1),
    goBack() {
      setLinks(links.slice(0, -1));
      return links.length > 0;
    },
  }));

  const onMessage = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    const top = frame.current?.contentWindow;
    if (typeof data !== "string" || !top || !isWithin(source as Window | null, top)) return;
    const isMainFrame = source === top;
    const sender = isMainFrame && text !== undefined ? url : origin;
    receiveFrameMessage(data, sender, props, {
      "frame.link"(address) {
        if (!policy.mayGo(address, isMainFrame, props)) return;
        if (isMainFrame) setLinks([...links, address]);
        // Only web addresses: a "javascript:" one would run inside the page that the inner frame shows
        // by then, which may be one of ours.
        else if (isWebAddress(address)) (source as Window).location.href = address;
      },
      "frame.window": (address) => props.onOpenWindow?.(address),
    });
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => onMessage(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt posts it again.
  useEffect(() => {
    if (form !== undefined) postForm(url, form, name);
  }, [url, form, name, attempt]);

  const finish = async () => {
    const loaded = frame.current;
    // A posted form: `onLoad` also fires for the empty page before its answer.
    if (form !== undefined && loaded?.contentDocument?.URL === "about:blank") return;
    const hasFailed = text === undefined && !(await isReachable(url));
    if (loaded !== frame.current) return;
    if (hasFailed) {
      props.onStatus?.("error");
      props.onError?.({ url, isMainFrame: true, type: "network", description: "" });
      return;
    }
    if (script) run(script);
    props.onStatus?.("loaded");
    props.onLoad?.(url, "");
  };

  // HTML gets no `allow-same-origin`: it would run with the app's own origin. A site has an origin of
  // its own.
  const content =
    text === undefined
      ? {
          src: form === undefined ? url : undefined,
          sandbox: "allow-scripts allow-forms allow-same-origin",
        }
      : { srcDoc: buildDocument(text, props), sandbox: "allow-scripts allow-forms" };
  return (
    <iframe
      key={`${attempt} ${links.length}`}
      ref={frame}
      name={name}
      title={translate("SHELL.WEB_PAGE")}
      {...content}
      allow={rights.join("; ")}
      onLoad={finish}
      style={{
        border: 0,
        width: "100%",
        height: "100%",
        background: props.isTransparent ? undefined : "Canvas",
      }}
    />
  );
}

/** Whether this is the frame's own window, or one in it. */
function isWithin(window: Window | null, top: Window): boolean {
  if (!window || window === top) return window === top;
  return window.parent !== window && isWithin(window.parent, top);
}

/**
 * Adds our scripts to a page given as HTML. They don't check the origin, since only this HTML can be in
 * the frame.
 */
function buildDocument(html: string, props: WebFrameProps) {
  // Browsers only use the first `<base>` of a page, so ours must not come before the page's own.
  const base = /<base\b/i.test(html) ? "" : `<base href="${new URL(ownAddress(props)).href}">`;
  return addToHead(
    html,
    `${base}<script>${buildPageScript(props, "true")}${browserScript}</script>`,
  );
}

function postForm(action: string, content: string, target: string) {
  const form = document.createElement("form");
  Object.assign(form, { action, target, method: "post" });
  for (const [name, value] of new URLSearchParams(content)) {
    form.append(Object.assign(document.createElement("input"), { type: "hidden", name, value }));
  }
  document.body.append(form);
  // Called on the prototype, since a field named "submit" would hide the method.
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}

/** Browsers don't report that a frame failed to load. */
async function isReachable(url: string): Promise<boolean> {
  try {
    await fetch(url, { method: "HEAD", mode: "no-cors" });
    return true;
  } catch {
    return false;
  }
}
