import { StyleSheet, View } from "react-native";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { WebPageContent } from "./WebPageContent";

interface Props {
  readonly videoId: string;
}

/** One video of YouTube. The player's own button makes it fill the screen. */
export const VideoFrame = ({ videoId }: Props) => (
  <View style={styles.video}>
    <WebPageContent
      page={embeddedPage(`https://www.youtube.com/embed/${encodeURIComponent(videoId)}`, "")}
      // The video's links would lead away from it.
      onNavigate={(_address, isMainFrame) => !isMainFrame}
    />
  </View>
);

const styles = StyleSheet.create({ video: { margin: 8, aspectRatio: 16 / 9 } });
