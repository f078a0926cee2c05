import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { appGate } from "@/core/navigation/appGate";
import type { Disposer } from "@/core/state/Disposer";
import { useNotifier } from "@/core/state/useNotifier";
import { after } from "@/core/time/timers";
import { addToHead, buildPageScript, guardScript } from "./buildPageScript";
import { FrameNavigationPolicy } from "./FrameNavigationPolicy";
import { randomBytes } from "./randomBytes";
import { receiveFrameMessage } from "./receiveFrameMessage";
import { runningPlatform } from "./runningPlatform";
import { useFrameRights } from "./useFrameRights";
import { WebDownloads } from "./WebDownloads";
import type { WebFrameError, WebFramePage, WebFrameProps } from "./WebFrameProps";

export function WebFrame(props: WebFrameProps) {
  const { page, ref } = props;
  const view = useRef<WebView>(null);
  const [policy] = useState(() => new FrameNavigationPolicy());
  /** By which a page that begins is known: an advert within it must not speak for it. */
  const [startWord] = useState(() => `frame.start ${randomBytes(16).join(" ")}`);
  /** The only page that came was one that mustn't stay. */
  const [isEmpty, setEmpty] = useState(false);
  const failedUrl = useRef<string>(undefined);
  const canGoBack = useRef(false);
  const isLocked = useNotifier(appGate, ({ isLocked }) => isLocked);
  const isAsked = useFrameRights(props);
  /** Takes back that a page has loaded, until that's sure. */
  const takeBack = useRef<Disposer>(undefined);
  useEffect(() => () => takeBack.current?.(), []);

  const fail = (error: WebFrameError) => {
    failedUrl.current = error.url;
    props.onStatus?.("error");
    props.onError?.(error);
  };

  /** Whether the page that has begun may stay. It's left otherwise. */
  const seeStart = (address: string, hasPageBefore: boolean) => {
    const mayStay = policy.mayStay(address, props);
    if (!mayStay && hasPageBefore) view.current?.goBack();
    else if (!mayStay) setEmpty(true);
    return mayStay;
  };

  // iPhones want a result that can be handed over.
  const run = (script: string) =>
    view.current?.injectJavaScript(`${guardScript(script, props)}\ntrue;`);
  useImperativeHandle(ref, () => ({
    run,
    post(message, site) {
      const [content, target] = [message, site].map((part) => JSON.stringify(part));
      const receiver =
        "html" in page ? 'document.querySelector("iframe")?.contentWindow' : "window";
      run(`${receiver}.postMessage(${content}, ${target});`);
    },
    reload: () => view.current?.reload(),
    goBack() {
      if (canGoBack.current) view.current?.goBack();
      return canGoBack.current;
    },
  }));

  if (isEmpty || !isAsked) return null;
  const pageScript = buildPageScript(props, undefined, startWord);
  const download = props.onDownload ?? openOutsideLink;
  const crash = () =>
    fail({ url: "", isMainFrame: true, type: "crash", description: "The page's process ended." });
  return (
    <WebDownloads
      onDownload={download}
      allowsCamera={props.allowsCamera === true}
      allowsFullscreen={!isLocked}
    >
      <WebView
        ref={view}
        source={findSource(page, pageScript)}
        injectedJavaScriptBeforeContentLoaded={pageScript}
        // Android may run the first script too early, in the page before.
        injectedJavaScript={`${pageScript}\n${guardScript(props.script ?? "", props)}`}
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly={!props.trustsEveryone}
        onMessage={({ nativeEvent: { data, url, canGoBack: hasPageBefore } }) =>
          receiveFrameMessage(data, url, props, {
            [startWord]: (address) => void seeStart(address, hasPageBefore),
          })
        }
        // Every address comes to us: the library would hand unknown schemes to other apps.
        originWhitelist={["*"]}
        onShouldStartLoadWithRequest={({ url, isTopFrame = true }) =>
          policy.mayGo(url, isTopFrame, props)
        }
        onNavigationStateChange={(state) => {
          canGoBack.current = state.canGoBack;
        }}
        // Without it Android would load the page where nobody sees it.
        onOpenWindow={({ nativeEvent }) => props.onOpenWindow?.(nativeEvent.targetUrl)}
        onFileDownload={({ nativeEvent }) => download(nativeEvent.downloadUrl)}
        onLoad={({ nativeEvent: { url, title } }) => {
          // What a server shows in place of a page has loaded, too.
          if (url === failedUrl.current) return;
          failedUrl.current = undefined;
          // Of a page that never came, Android says so, too, and in the same breath that it failed.
          takeBack.current = after(0, () => {
            props.onStatus?.("loaded");
            props.onLoad?.(url, title);
          });
        }}
        onError={({ nativeEvent: { url, code, description, canGoBack: hasPageBefore } }) => {
          takeBack.current?.();
          // An order to the app names a place where nothing is. Android doesn't ask about forms. iPhones
          // do, and name here the page before, or none.
          if (runningPlatform === "android" && !seeStart(url, hasPageBefore)) return;
          fail({ url, isMainFrame: true, type: String(code), description });
        }}
        onHttpError={({ nativeEvent: { url, statusCode, description } }) => {
          const error = { url, isMainFrame: true, type: "http", status: statusCode, description };
          // Below 500 the site has an answer, if only that the page is gone.
          if (statusCode >= 500) fail(error);
          else props.onError?.(error);
        }}
        onRenderProcessGone={crash}
        onContentProcessDidTerminate={crash}
        // Who shows the page says how far it is; the library would do it in English.
        renderError={() => <></>}
        renderLoading={() => <></>}
        mediaCapturePermissionGrantType={props.allowsCamera ? "prompt" : "deny"}
        geolocationEnabled={props.allowsLocation === true}
        mediaPlaybackRequiresUserAction={false}
        allowsInlineMediaPlayback
        // Android would show it over the lock.
        allowsFullscreenVideo={!isLocked}
        setBuiltInZoomControls={false}
        userAgent={props.userAgent}
        style={props.isTransparent && styles.transparent}
      />
    </WebDownloads>
  );
}

function findSource(page: WebFramePage, pageScript: string) {
  if ("html" in page) {
    // In the text itself it runs first on every phone; the injected one may come late.
    return { ...page, html: addToHead(page.html, `<script>${pageScript}</script>`) };
  }
  if (page.form === undefined) return { uri: page.url };
  const source = { uri: page.url, method: "POST", body: page.form };
  // Android says by itself that it is a form, and nothing else.
  if (runningPlatform === "android") return source;
  return { ...source, headers: { "Content-Type": "application/x-www-form-urlencoded" } };
}

const styles = StyleSheet.create({ transparent: { backgroundColor: "transparent" } });
