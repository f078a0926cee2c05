import { type ComponentProps, useContext } from "react";
import { HighlightedText } from "@/features/sport/components/HighlightedText";
import { SearchedText } from "./SearchedText";

/** A name in which what the player searches for stands out, if they do. */
export const SearchableText = (props: Omit<ComponentProps<typeof HighlightedText>, "query">) => (
  <HighlightedText {...props} query={useContext(SearchedText)} />
);
