import { openUrl } from "@/core/links/openUrl";
import { TextWithLinks, type TextWithLinksProps } from "./TextWithLinks";

type Props = Omit<TextWithLinksProps, "pattern" | "readLink" | "onLink">;

/** Web and e-mail addresses, without the full stop or bracket that may follow them. */
const addressPattern =
  /(?:https?:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)\]]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+/gi;

/** A text that people wrote: the addresses in it can be tapped. */
export const AutoLinkedText = (props: Props) => (
  <TextWithLinks
    {...props}
    pattern={addressPattern}
    readLink={([words]) => ({ words, target: toUrl(words) })}
    onLink={openUrl}
  />
);

function toUrl(address: string): string {
  if (/^https?:/i.test(address)) return address;
  return /^www\./i.test(address) ? `https://${address}` : `mailto:${address}`;
}
