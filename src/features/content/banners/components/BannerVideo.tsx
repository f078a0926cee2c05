/*
 * Wraps a video's address in a one-element HTML page and shows that page in a WebFrame that fills
 * the parent.
 */
import { StyleSheet, View } from "react-native";
import { escapeHtml } from "@/core/formats/escapeHtml";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { WebFrame } from "@/core/platform/WebFrame";

/** Plays in a loop, without sound. Touches go to the banner. */
export function BannerVideo({ url }: { readonly url: string }) {
  const isReduced = useReducedMotion();
  // Without `autoplay`, the video stays still for players who want less motion.
  const html =
    "<!doctype html><style>body{margin:0;background:#000}video{width:100vw;height:100vh;object-fit:cover}</style>" +
    `<video ${isReduced ? "" : "autoplay"} loop muted playsinline src="${escapeHtml(url)}"></video>`;
  // `new URL` throws on a relative address, so `url` has to be absolute.
  return (
    <View aria-hidden style={styles.frame}>
      <WebFrame page={{ html, baseUrl: new URL(url).origin }} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
