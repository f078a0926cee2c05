import type { ComponentProps } from "react";
import { AppText } from "./AppText";

interface Props extends Omit<ComponentProps<typeof AppText>, "children"> {
  readonly text: string;
  /** The player's search. */
  readonly query: string;
}

const signs = /[\\^$.*+?()[\]{}|]/g;

/** A text with all matches of a search highlighted. */
export function HighlightedText({ text, query, ...rest }: Props) {
  const wanted = query.trim().replace(signs, "\\$&");
  // `split` with a group keeps the matches, as every second part.
  const parts = wanted ? text.split(new RegExp(`(${wanted})`, "gi")) : [text];
  return (
    <AppText {...rest}>
      {parts.map((part, index) =>
        index % 2 === 0 ? (
          part
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: parts of a text have no other name.
          <AppText key={index} size={rest.size} weight={600} color="accentText">
            {part}
          </AppText>
        ),
      )}
    </AppText>
  );
}
