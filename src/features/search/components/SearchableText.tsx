import { type ComponentProps, useContext } from "react";
import { HighlightedText } from "@/features/sport/components/HighlightedText";
import { AppText } from "@/ui_kit/text/AppText";
import { SearchedText } from "./SearchedText";

/** A name in which what the player searches for stands out, if they do. */
export function SearchableText(props: Omit<ComponentProps<typeof HighlightedText>, "query">) {
  const query = useContext(SearchedText);
  if (query) return <HighlightedText {...props} query={query} />;
  const { text, ...look } = props;
  return <AppText {...look}>{text}</AppText>;
}
