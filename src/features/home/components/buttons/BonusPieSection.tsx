import { bonusPieChapter } from "./fixedChapters";
import { SingleButton } from "./SingleButton";

/** The way to the rewards that are collected. */
export const BonusPieSection = () => <SingleButton kind={bonusPieChapter} place="" />;
