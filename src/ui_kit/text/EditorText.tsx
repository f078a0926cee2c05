import { translate } from "@/core/localization/translate";
import { HtmlText } from "./HtmlText";

interface Props {
  /** Key of a text that may contain HTML. */
  readonly textKey: string;
  /** Gets the link's address, unchanged. */
  readonly onLink: (address: string) => void;
}

/** A translated text with paragraphs, lists, headings and links. */
export const EditorText = ({ textKey, onLink }: Props) => (
  <HtmlText html={translate(textKey, undefined, false)} onLink={onLink} />
);
