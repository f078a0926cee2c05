/*
 * Splits a text around the translated name of the customer service and renders that name as a link
 * to the help page.
 */
import type { ComponentProps } from "react";
import { translate } from "@/core/localization/translate";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { AppText } from "@/ui_kit/text/AppText";
import { InlineLink } from "@/ui_kit/text/InlineLink";

interface Props extends ComponentProps<typeof AppText> {
  readonly text: string;
}

/** Turns the first mention of the customer service into a link to it. */
export function TextWithHelp({ text, ...look }: Props) {
  // The search is exact, including upper and lower case, so a translation has to spell the name as
  // its policy texts do. Otherwise the text appears without a link.
  const name = translate("USER.USER_PAGE.DEPOSIT_LIMITS.CUSTOMER_SERVICES");
  const start = text.indexOf(name);
  if (start < 0) return <AppText {...look}>{text}</AppText>;
  // For a name of 7 characters at index 10, the pieces are 0 to 10, the link, and everything from
  // 17 on; later mentions stay plain text.
  return (
    <AppText {...look}>
      {text.slice(0, start)}
      <InlineLink size={look.size} weight={600} onPress={() => openHelpPage()}>
        {name}
      </InlineLink>
      {text.slice(start + name.length)}
    </AppText>
  );
}
