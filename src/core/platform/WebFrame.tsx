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
import { useFramePermissions } from "./useFramePermissions";
import { WebDownloads } from "./WebDownloads";
import type { WebFrameError, WebFramePage, WebFrameProps } from "./WebFrameProps";

export function WebFrame(props: WebFrameProps) {
  const { page, ref } = props;
  const view = useRef<WebView>(null);
  const [policy] = useState(() => new FrameNavigationPolicy());
  /**
   * Name of the message that a page sends when it begins to load. It's random, so that an advert in an
   * iframe can't forge the message.
   */
  const [startWord] = useState(() => `frame.start ${randomBytes(16).join(" ")}`);
  /** Set if the very first page was refused: there is none to go back to, so nothing is shown. */
  const [isEmpty, setEmpty] = useState(false);
  const failedUrl = useRef<string>(undefined);
  const canGoBack = useRef(false);
  const isLocked = useNotifier(appGate, ({ isLocked }) => isLocked);
  const isAsked = useFramePermissions(props);
  /** Cancels the pending "loaded" status. */
  const takeBack = useRef<Disposer>(undefined);
  useEffect(() => () => takeBack.current?.(), []);

  const fail = (error: WebFrameError) => {
    failedUrl.current = error.url;
    props.onStatus?.("error");
    props.onError?.(error);
  };

  /** Returns whether the page that begins to load may stay; if not, leaves it. */
  const seeStart = (address: string, hasPageBefore: boolean) => {
    const mayStay = policy.mayStay(address, props);
    if (!mayStay && hasPageBefore) view.current?.goBack();
    else if (!mayStay) setEmpty(true);
    return mayStay;
  };

  // iPhones fail if a script's result can't be serialised, so it ends with `true`.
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
        // Runs the page script again: Android may run the first one too early, while the former page is
        // still there.
        injectedJavaScript={`${pageScript}\n${guardScript(props.script ?? "", props)}`}
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly={!props.trustsEveryone}
        onMessage={({ nativeEvent: { data, url, canGoBack: hasPageBefore } }) =>
          receiveFrameMessage(data, url, props, {
            [startWord]: (address) => void seeStart(address, hasPageBefore),
          })
        }
        // Accepts every address, so that all go through `policy`. Unknown schemes would otherwise be
        // opened in other apps by the library.
        originWhitelist={["*"]}
        onShouldStartLoadWithRequest={({ url, isTopFrame = true }) =>
          policy.mayGo(url, isTopFrame, props)
        }
        onNavigationStateChange={(state) => {
          canGoBack.current = state.canGoBack;
          if (!state.loading) props.onMove?.(state.url);
        }}
        // Without this prop Android would load the page in an invisible window.
        onOpenWindow={({ nativeEvent }) => props.onOpenWindow?.(nativeEvent.targetUrl)}
        onFileDownload={({ nativeEvent }) => download(nativeEvent.downloadUrl)}
        onLoad={({ nativeEvent: { url, title } }) => {
          // Error pages of a server trigger `onLoad`, too.
          if (url === failedUrl.current) return;
          failedUrl.current = undefined;
          // If a page can't be loaded, Android first calls `onLoad` and right after it `onError`, which
          // cancels this.
          takeBack.current = after(0, () => {
            props.onStatus?.("loaded");
            props.onLoad?.(url, title);
          });
        }}
        onError={({ nativeEvent: { url, code, description, canGoBack: hasPageBefore } }) => {
          takeBack.current?.();
          // On Android, `mayGo` isn't called for posted forms. If a form is posted to an address that is
          // a command to the app, loading fails, and `seeStart` passes the command on. iPhones do call
          // `mayGo`, and `url` is the former page's there, or empty.
          if (runningPlatform === "android" && !seeStart(url, hasPageBefore)) return;
          fail({ url, isMainFrame: true, type: String(code), description });
        }}
        onHttpError={({ nativeEvent: { url, statusCode, description } }) => {
          const error = { url, isMainFrame: true, type: "http", status: statusCode, description };
          // Below 500 the server has sent a page of its own, such as "not found".
          if (statusCode >= 500) fail(error);
          else props.onError?.(error);
        }}
        onRenderProcessGone={crash}
        onContentProcessDidTerminate={crash}
        // Our callers show progress and errors themselves; the library's own texts are English.
        renderError={() => <></>}
        renderLoading={() => <></>}
        mediaCapturePermissionGrantType={props.allowsCamera ? "prompt" : "deny"}
        geolocationEnabled={props.allowsLocation === true}
        mediaPlaybackRequiresUserAction={false}
        allowsInlineMediaPlayback
        // On Android, a full-screen video would cover the app's lock screen.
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
    // Puts the page script into the HTML, too, so that it runs first: on some phones injected scripts
    // run late.
    return { ...page, html: addToHead(page.html, `<script>${pageScript}</script>`) };
  }
  if (page.form === undefined) return { uri: page.url };
  const source = { uri: page.url, method: "POST", body: page.form };
  // Android sets the content type itself, and accepts no other headers.
  if (runningPlatform === "android") return source;
  return { ...source, headers: { "Content-Type": "application/x-www-form-urlencoded" } };
}

const styles = StyleSheet.create({ transparent: { backgroundColor: "transparent" } });
