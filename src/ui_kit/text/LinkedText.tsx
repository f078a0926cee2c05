import { TextWithLinks, type TextWithLinksProps } from "./TextWithLinks";

interface Props extends Omit<TextWithLinksProps, "pattern" | "readLink"> {
  /** Words in square brackets, followed by a target in braces, are a link. */
  readonly text: string;
  /** Gets the target as the text has it. */
  readonly onLink: (target: string) => void;
}

const linkPattern = /\[([^[\]]+)\]\{([^{}]+)\}/g;

/** A paragraph in which some words are links. Translators decide which. */
export const LinkedText = (props: Props) => (
  <TextWithLinks
    {...props}
    pattern={linkPattern}
    readLink={([, words = "", target = ""]) => ({ words, target })}
  />
);
