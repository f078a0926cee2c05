/*
 * Collects a code in local state and hands the result of `VerificationCodeField` to `close`,
 * without checking it against the backend here. The same `receiver` argument words the title and
 * tells the resend row where another code should go.
 */
import { useState } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { FormPage } from "@/page_frame/FormPage";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { SmsResendRow } from "../components/SmsResendRow";
import { VerificationCodeField } from "../components/VerificationCodeField";

/** Asks for the code that was sent to the player's phone. */
export function SmsConfirmPage({ arguments: receiver, close }: PageProps<"SmsConfirmPage">) {
  // Without a phone, "" keeps the `replace` below working; `number` is then a bare "+".
  const { phone = "", username } = receiver;
  const [code, setCode] = useState("");
  const leftToRight = useLeftToRight();
  // Accounts store numbers with or without the plus.
  const number = leftToRight(`+${phone.replace("+", "")}`);
  // The phone wins when both are given: "4915110" and "+4915110" both read "+4915110". The
  // username is named only when there is no phone.
  const title =
    username && !phone
      ? translate("SMS.VERIFICATION_DESCRIPTION_USERNAME", { username })
      : translate("SMS.VERIFICATION_DESCRIPTION", { number });
  return (
    <FormPage title={translate("SMS.CONFIRM_TITLE")}>
      <VerificationCodeField
        title={title}
        value={code}
        onChanged={(next) => {
          // Runs on each change of the field, so one code can log several events.
          logAnalyticsEvent("phone_verification_input");
          setCode(next);
        }}
        onVerify={close}
        buttonText={translate("SMS.CONFIRM_BTN")}
        isNumeric={false}
      />
      <SmsResendRow receiver={receiver} />
    </FormPage>
  );
}
