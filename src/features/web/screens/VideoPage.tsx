/*
 * Shows the video with the given id in a VideoFrame, below an app bar without a title.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { VideoFrame } from "@/ui_kit/states/VideoFrame";

export const VideoPage = ({ arguments: { videoId } }: PageProps<"VideoPage">) => (
  <>
    <MainAppBar />
    <VideoFrame videoId={videoId} />
  </>
);
