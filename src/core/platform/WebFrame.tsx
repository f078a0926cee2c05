import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { addToHead, buildPageScript } from "./buildPageScript";
import { receiveFrameMessage } from "./receiveFrameMessage";
import type { WebFrameProps } from "./WebFrameProps";

export function WebFrame(props: WebFrameProps) {
  const { page, onNavigate, onLoad, onError, script, isTransparent, allowsCamera, ref } = props;
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    // iPhones want a result that can be handed over.
    run: (text) => view.current?.injectJavaScript(`${text}\ntrue;`),
  }));

  const pageScript = buildPageScript(props);
  return (
    <WebView
      ref={view}
      source={
        "url" in page
          ? { uri: page.url }
          : // In the text itself it runs first on every phone; the injected one may come late.
            { ...page, html: addToHead(page.html, `<script>${pageScript}</script>`) }
      }
      injectedJavaScriptBeforeContentLoaded={pageScript}
      injectedJavaScript={script}
      onMessage={({ nativeEvent }) => receiveFrameMessage(nativeEvent.data, props)}
      // Every address comes to us: the library would hand unknown schemes to other apps.
      originWhitelist={["*"]}
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) =>
        onNavigate?.(url, isTopFrame) ?? true
      }
      onOpenWindow={() => {}}
      onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.url)}
      onError={({ nativeEvent: { url, code, description } }) =>
        onError?.({ url, isMainFrame: true, type: String(code), description })
      }
      onHttpError={({ nativeEvent: { url, statusCode: status, description } }) =>
        onError?.({ url, isMainFrame: true, type: "http", status, description })
      }
      // Who shows the page says what went wrong; the library would do it in English.
      renderError={() => <></>}
      mediaCapturePermissionGrantType={allowsCamera ? "prompt" : "deny"}
      style={isTransparent && styles.transparent}
    />
  );
}

const styles = StyleSheet.create({ transparent: { backgroundColor: "transparent" } });
