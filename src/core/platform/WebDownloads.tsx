import { requireNativeView } from "expo";
import type { ReactNode } from "react";
import { StyleSheet, type ViewProps } from "react-native";
import { runningPlatform } from "./runningPlatform";

/** What the page in the web view may do. */
interface Rights {
  readonly allowsCamera: boolean;
  readonly allowsFullscreen: boolean;
}

interface NativeProps extends ViewProps, Rights {
  readonly onDownload: (event: { readonly nativeEvent: { readonly url: string } }) => void;
}

/** Our own native view: see `modules/phone/`. */
const NativeFrame =
  runningPlatform === "android" ? requireNativeView<NativeProps>("WebDownloads") : undefined;

interface Props extends Rights {
  readonly onDownload: (url: string) => void;
  readonly children: ReactNode;
}

/**
 * Wraps a web view. On Android, it passes downloads to `onDownload`, and refuses camera and microphone
 * unless `allowsCamera` is set. The web view's library would save downloads to a folder that all apps
 * can read, and let every page record without asking once the app has the permission.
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
