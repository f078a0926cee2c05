import { requireNativeView } from "expo";
import type { ReactNode } from "react";
import { StyleSheet, type ViewProps } from "react-native";
import { runningPlatform } from "./runningPlatform";

interface NativeProps extends ViewProps {
  readonly onDownload: (event: { readonly nativeEvent: { readonly url: string } }) => void;
}

/** Our own part of the native app: see `modules/phone/`. */
const NativeFrame =
  runningPlatform === "android" ? requireNativeView<NativeProps>("WebDownloads") : undefined;

interface Props {
  readonly onDownload: (url: string) => void;
  readonly children: ReactNode;
}

/**
 * Goes around a web view. On Android, its library would put whatever a page hands out into the folder
 * that all apps see, and ask nobody. iPhones' asks by itself.
 */
export function WebDownloads({ onDownload, children }: Props) {
  if (!NativeFrame) return children;
  return (
    <NativeFrame style={styles.frame} onDownload={({ nativeEvent }) => onDownload(nativeEvent.url)}>
      {children}
    </NativeFrame>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
