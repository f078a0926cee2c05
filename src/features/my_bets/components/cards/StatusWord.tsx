/*
 * Writes a status as a word, with its colour and text key taken from `statusLook`.
 */
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { type BetStatus, statusLook } from "./statusLooks";

export function StatusWord({ status }: { readonly status: BetStatus }) {
  const { color, label } = statusLook(status);
  // The translated text is also part of the `testID`, which therefore changes with the language.
  const text = translate(label);
  return (
    <AppText
      size="small"
      weight={600}
      color={color}
      testID={`SingleOddResultView_statusText_${text}`}
    >
      {text}
    </AppText>
  );
}
