import { investBookChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The way to what players can invest in. */
export const InvestBookSection = () => <SingleButton kind={investBookChapter} place="" />;
