import { StyleSheet, View } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";

/** One video. The player's own button makes it fill the screen. */
export const VideoPage = ({ arguments: { videoId } }: PageProps<"VideoPage">) => (
  <>
    <MainAppBar />
    <View style={styles.video}>
      <WebPageContent
        page={embeddedPage(`https://www.youtube.com/embed/${encodeURIComponent(videoId)}`, "")}
        // The video's links would lead away from it.
        onNavigate={(_address, isMainFrame) => !isMainFrame}
      />
    </View>
  </>
);

const styles = StyleSheet.create({ video: { margin: 8, aspectRatio: 16 / 9 } });
