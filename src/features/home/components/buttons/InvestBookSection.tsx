import { investBookChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The button for what players can invest in. */
export const InvestBookSection = () => <SingleButton kind={investBookChapter} place="" />;
