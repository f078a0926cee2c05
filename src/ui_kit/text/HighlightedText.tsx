import type { ComponentProps } from "react";
import { AppText } from "./AppText";

interface Props extends Omit<ComponentProps<typeof AppText>, "children"> {
  readonly text: string;
  /** What the player searches for. */
  readonly query: string;
}

const signs = /[\\^$.*+?()[\]{}|]/g;

/** A text in which everything that was searched for stands out. */
export function HighlightedText({ text, query, ...rest }: Props) {
  const wanted = query.trim().replace(signs, "\\$&");
  // Every second part is one that was found.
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
