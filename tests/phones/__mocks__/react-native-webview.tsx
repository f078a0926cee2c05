import { jest } from "@jest/globals";
import { createElement, type Ref, useImperativeHandle } from "react";
import type { WebViewProps } from "react-native-webview";

/** The methods that the app calls on the web view. */
export const page = {
  goBack: jest.fn(),
  injectJavaScript: jest.fn(),
  reload: jest.fn(),
};

/** Loads nothing. Tests find its props, and call them as the page or the phone would. */
export function WebView({ ref, ...props }: WebViewProps & { readonly ref?: Ref<typeof page> }) {
  useImperativeHandle(ref, () => page);
  return createElement("WebView", props);
}
