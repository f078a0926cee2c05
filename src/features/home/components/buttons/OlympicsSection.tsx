import { olympicsChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The button for the games of the Olympics, while there are some. */
export const OlympicsSection = () => <SingleButton kind={olympicsChapter} place="top" />;
