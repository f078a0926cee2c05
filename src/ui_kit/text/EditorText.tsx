import { translate } from "@/core/localization/translate";
import { HtmlText } from "./HtmlText";

interface Props {
  /** Of a text that the site's editors may have written anew, as HTML. */
  readonly textKey: string;
  /** Gets the address as the text has it. */
  readonly onLink: (address: string) => void;
}

/** Paragraphs, lists and headings with links in them. */
export const EditorText = ({ textKey, onLink }: Props) => (
  <HtmlText html={translate(textKey, undefined, false)} onLink={onLink} />
);
