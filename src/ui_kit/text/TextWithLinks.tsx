/*
 * Cuts a text into plain pieces and links that can be pressed. The loop takes the matches in
 * order, and `readLink` turns each into the words to show and the target for `onLink`.
 */
import type { ComponentProps, ReactNode } from "react";
import { AppText } from "./AppText";
import { InlineLink } from "./InlineLink";

export interface TextWithLinksProps extends ComponentProps<typeof AppText> {
  readonly text: string;
  /** Matches a link; needs the flag "g". */
  readonly pattern: RegExp;
  readonly readLink: (match: RegExpExecArray) => {
    readonly words: string;
    readonly target: string;
  };
  readonly onLink: (target: string) => void;
  readonly linkTestIdOf?: (target: string) => string;
}

/** A paragraph with links. */
export function TextWithLinks(props: TextWithLinksProps) {
  const { text, pattern, readLink, onLink, linkTestIdOf, ...rest } = props;
  const parts: ReactNode[] = [];
  // Where the last link ended. With `LinkedText`'s pattern, "See [a]{b}." matches at 4 with length
  // 6, so `end` becomes 10 and "." remains for the last piece.
  let end = 0;
  for (const match of text.matchAll(pattern)) {
    const { words, target } = readLink(match);
    parts.push(text.slice(end, match.index));
    parts.push(
      <InlineLink
        key={match.index}
        size={rest.size}
        weight={rest.weight}
        onPress={() => onLink(target)}
        testID={linkTestIdOf?.(target)}
      >
        {words}
      </InlineLink>,
    );
    end = match.index + match[0].length;
  }
  return (
    <AppText {...rest}>
      {parts}
      {text.slice(end)}
    </AppText>
  );
}
