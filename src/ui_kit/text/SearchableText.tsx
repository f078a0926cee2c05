import { type ComponentProps, useContext } from "react";
import { AppText } from "./AppText";
import { HighlightedText } from "./HighlightedText";
import { SearchedText } from "./SearchedText";

/** A name in which matches are highlighted while the player searches. */
export function SearchableText(props: Omit<ComponentProps<typeof HighlightedText>, "query">) {
  const query = useContext(SearchedText);
  if (query) return <HighlightedText {...props} query={query} />;
  const { text, ...look } = props;
  return <AppText {...look}>{text}</AppText>;
}
