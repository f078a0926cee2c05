import type { ComponentProps } from "react";
import { AppText } from "@/ui_kit/AppText";

interface Props extends Omit<ComponentProps<typeof AppText>, "children"> {
  readonly text: string;
  /** What the player searches for. */
  readonly query: string;
}

/** A text in which everything that was searched for stands out. */
export function HighlightedText({ text, query, ...rest }: Props) {
  const wanted = query.trim().toLowerCase();
  const start = wanted ? text.toLowerCase().indexOf(wanted) : -1;
  if (start < 0) return <AppText {...rest}>{text}</AppText>;
  const end = start + wanted.length;
  return (
    <AppText {...rest}>
      {text.slice(0, start)}
      <AppText size={rest.size} weight={600} color="accentText">
        {text.slice(start, end)}
      </AppText>
      {text.slice(end)}
    </AppText>
  );
}
