import { requireNativeView } from "expo";
import type { ReactNode } from "react";
import { StyleSheet, type ViewProps } from "react-native";
import { runningPlatform } from "./runningPlatform";

/** What the page in it may do. */
interface Rights {
  readonly allowsCamera: boolean;
  readonly allowsFullscreen: boolean;
}

interface NativeProps extends ViewProps, Rights {
  readonly onDownload: (event: { readonly nativeEvent: { readonly url: string } }) => void;
}

/** Our own part of the native app: see `modules/phone/`. */
const NativeFrame =
  runningPlatform === "android" ? requireNativeView<NativeProps>("WebDownloads") : undefined;

interface Props extends Rights {
  readonly onDownload: (url: string) => void;
  readonly children: ReactNode;
}

/**
 * Goes around a web view. On Android, its library would put whatever a page hands out into the folder
 * that all apps see, and would let every page film and listen once the app may: it asks nobody. iPhones'
 * asks by itself.
 */
export function WebDownloads({ onDownload, children, ...rights }: Props) {
  if (!NativeFrame) return children;
  return (
    <NativeFrame
      {...rights}
      style={styles.frame}
      onDownload={({ nativeEvent }) => onDownload(nativeEvent.url)}
    >
      {children}
    </NativeFrame>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
