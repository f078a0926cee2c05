import { useEffect, useEffectEvent, useImperativeHandle, useRef } from "react";
import { addToHead, buildPageScript } from "./buildPageScript";
import { receiveFrameMessage } from "./receiveFrameMessage";
import type { WebFrameProps } from "./WebFrameProps";

/** A page given as text runs what the frame posts to it, and leaves it to the frame to follow links. */
const browserScript = `
addEventListener("message", ({ source, data }) => {
  if (source === window.parent) (0, eval)(data);
});
addEventListener("click", (event) => {
  const link = event.target.closest("a[href]:not([href^='#'])");
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  callApp("frame.link", link.href);
});`;

export function WebFrame(props: WebFrameProps) {
  const { page, onNavigate, onLoad, script, allowsCamera, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);

  const run = (text: string) => {
    // A page that isn't our own text would read the script, not run it.
    if (frame.current?.srcdoc) frame.current.contentWindow?.postMessage(text, "*");
  };
  useImperativeHandle(ref, () => ({ run }));

  const follow = (url: string) => {
    if (!frame.current || onNavigate?.(url, true) === false) return;
    // The address counts once the text is gone.
    frame.current.src = url;
    frame.current.removeAttribute("srcdoc");
  };

  const onMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source !== frame.current?.contentWindow || typeof data !== "string") return;
    receiveFrameMessage(data, {
      ...props,
      onMessage(name, value) {
        if (name === "frame.link") follow(String(value));
        else props.onMessage?.(name, value);
      },
    });
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => onMessage(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);

  // Text from anywhere must not act as a part of the app; a site is kept apart by its own address.
  const content =
    "url" in page
      ? { src: page.url, sandbox: "allow-scripts allow-forms allow-same-origin" }
      : { srcDoc: buildDocument(page, props), sandbox: "allow-scripts allow-forms" };
  return (
    <iframe
      ref={frame}
      title="Web page"
      {...content}
      allow={allowsCamera ? "camera; microphone" : ""}
      onLoad={() => {
        if (script) run(script);
        onLoad?.(frame.current?.src || "about:srcdoc");
      }}
      style={{ border: 0, width: "100%", height: "100%" }}
    />
  );
}

function buildDocument(
  { html, baseUrl }: { readonly html: string; readonly baseUrl?: string },
  props: WebFrameProps,
) {
  const base = baseUrl ? `<base href="${new URL(baseUrl).href}">` : "";
  return addToHead(html, `${base}<script>${buildPageScript(props)}${browserScript}</script>`);
}
