import { StyleSheet, View } from "react-native";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { WebPageContent } from "./WebPageContent";

interface Props {
  readonly videoId: string;
}

/** An embedded YouTube video, with YouTube's own button for full screen. */
export const VideoFrame = ({ videoId }: Props) => (
  <View style={styles.video}>
    <WebPageContent
      page={embeddedPage(`https://www.youtube.com/embed/${encodeURIComponent(videoId)}`, "")}
      // Blocks the video's links, which would replace it.
      onNavigate={(_address, isMainFrame) => !isMainFrame}
    />
  </View>
);

const styles = StyleSheet.create({ video: { margin: 8, aspectRatio: 16 / 9 } });
