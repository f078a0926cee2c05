import type { ComponentProps, ReactNode } from "react";
import { AppText } from "./AppText";

interface Props extends ComponentProps<typeof AppText> {
  /** Words in square brackets, followed by a target in braces, are a link. */
  readonly text: string;
  /** Gets the target as the text has it. */
  readonly onLink: (target: string) => void;
}

const linkPattern = /\[([^[\]]+)\]\{([^{}]+)\}/g;

/** A paragraph in which some words are links. Translators decide which. */
export function LinkedText({ text, onLink, ...rest }: Props) {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(linkPattern)) {
    const [whole, words, target = ""] = match;
    parts.push(text.slice(end, match.index));
    parts.push(
      <AppText
        key={match.index}
        size={rest.size}
        weight={rest.weight}
        role="link"
        color="accentLink"
        onPress={() => onLink(target)}
      >
        {words}
      </AppText>,
    );
    end = match.index + whole.length;
  }
  return (
    <AppText {...rest}>
      {parts}
      {text.slice(end)}
    </AppText>
  );
}
