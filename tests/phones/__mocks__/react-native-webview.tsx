import { jest } from "@jest/globals";
import { createElement, type Ref, useImperativeHandle } from "react";
import type { WebViewProps } from "react-native-webview";

/** What the app asks of the page that is shown. */
export const page = {
  goBack: jest.fn(),
  injectJavaScript: jest.fn(),
  reload: jest.fn(),
};

/** It loads nothing. A test finds its props and calls them, as the page or the phone would. */
export function WebView({ ref, ...props }: WebViewProps & { readonly ref?: Ref<typeof page> }) {
  useImperativeHandle(ref, () => page);
  return createElement("WebView", props);
}
