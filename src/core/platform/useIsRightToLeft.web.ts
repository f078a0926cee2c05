import * as ReactNative from "react-native";

interface BrowserOnly {
  readonly useLocaleContext: () => { readonly direction: "ltr" | "rtl" };
}

// Only the browser's React Native has this hook; it follows the `dir` of the nearest view.
const { useLocaleContext } = ReactNative as unknown as BrowserOnly;

/** Whether people read from right to left here. */
export const useIsRightToLeft = (): boolean => useLocaleContext().direction === "rtl";
