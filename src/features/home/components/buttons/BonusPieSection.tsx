import { bonusPieChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The way to the rewards that are collected. */
export const BonusPieSection = () => <SingleButton kind={bonusPieChapter} place="" />;
