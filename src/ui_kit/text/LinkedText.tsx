import { TextWithLinks, type TextWithLinksProps } from "./TextWithLinks";

interface Props extends Omit<TextWithLinksProps, "pattern" | "readLink"> {
  /** Links are written as "[words]{target}". */
  readonly text: string;
  /** Gets the link's target, unchanged. */
  readonly onLink: (target: string) => void;
}

const linkPattern = /\[([^[\]]+)\]\{([^{}]+)\}/g;

/** A paragraph with links. Its translators decide which words are linked. */
export const LinkedText = (props: Props) => (
  <TextWithLinks
    {...props}
    pattern={linkPattern}
    readLink={([, words = "", target = ""]) => ({ words, target })}
  />
);
