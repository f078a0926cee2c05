import { type ComponentProps, useContext } from "react";
import { AppText } from "./AppText";
import { HighlightedText } from "./HighlightedText";
import { SearchedText } from "./SearchedText";

/** A name in which what the player searches for stands out, if they do. */
export function SearchableText(props: Omit<ComponentProps<typeof HighlightedText>, "query">) {
  const query = useContext(SearchedText);
  if (query) return <HighlightedText {...props} query={query} />;
  const { text, ...look } = props;
  return <AppText {...look}>{text}</AppText>;
}
