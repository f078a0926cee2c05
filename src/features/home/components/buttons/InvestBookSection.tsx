import { investBookChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The button that opens the player's investments. */
export const InvestBookSection = () => <SingleButton kind={investBookChapter} place="" />;
