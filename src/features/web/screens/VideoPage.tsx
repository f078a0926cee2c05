import type { PageProps } from "@/core/navigation/PageProps";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { VideoFrame } from "../components/VideoFrame";

/** One video. */
export const VideoPage = ({ arguments: { videoId } }: PageProps<"VideoPage">) => (
  <>
    <MainAppBar />
    <VideoFrame videoId={videoId} />
  </>
);
