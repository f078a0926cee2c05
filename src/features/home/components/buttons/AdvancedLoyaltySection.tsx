import { homeValues } from "@/core/brand/homeValues";
import { loyaltyChapter } from "@/features/quick_links/components/fixedChapters";
import { SingleButton } from "./SingleButton";

/** The button for the loyalty programme. */
export const AdvancedLoyaltySection = () =>
  homeValues.hasLoyaltyButton ? <SingleButton kind={loyaltyChapter} place="top" /> : null;
