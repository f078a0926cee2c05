import { bonusPieChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The button for the rewards that players collect. */
export const BonusPieSection = () => <SingleButton kind={bonusPieChapter} place="" />;
