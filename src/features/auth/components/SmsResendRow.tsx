/*
 * Alternates between a countdown and a link for the next code. The controller holds the time from
 * which another code may be requested, and `useSecondsUntil` turns it into seconds that tick down.
 * Mounting the row starts the countdown, and so does each tap on the link.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { every } from "@/core/time/timers";
import { AppText } from "@/ui_kit/text/AppText";
import { type CodeReceiver, SmsController } from "../codes/SmsController";
import { PromptLine } from "./PromptLine";
import { TextLink } from "./TextLink";

interface Props {
  readonly receiver: CodeReceiver;
  /** Requests the next code if it isn't sent by SMS. */
  readonly onResend?: () => void;
}

/** A link that requests another code, or the seconds until that's possible. */
export function SmsResendRow({ receiver, onResend }: Props) {
  const sms = useController(SmsController);
  const secondsLeft = useSecondsUntil(useController(SmsController, ({ nextCodeAt }) => nextCodeAt));
  useEffect(() => sms.startCountdown(), [sms]);

  const resend = () => {
    logAnalyticsEvent("phone_verification_send_again");
    // `onResend` replaces the SMS and isn't called in addition to it.
    if (onResend) onResend();
    else sms.sendCode(receiver);
    sms.startCountdown();
  };
  return (
    <PromptLine
      text={translate(secondsLeft > 0 ? "SMS.EXPIRE_TEXT" : "SMS.RECEIVE_TEXT")}
      style={styles.line}
    >
      {secondsLeft > 0 ? (
        <AppText weight={600}>
          {translate("SMS.EXPIRE_TIME", { seconds: ` ${secondsLeft}` })}
        </AppText>
      ) : (
        <TextLink text={translate("SMS.RESEND_TEXT")} weight={600} onTap={resend} />
      )}
    </PromptLine>
  );
}

function useSecondsUntil(time: number): number {
  // Zero means that the clock hasn't been read yet. The line below then reads it during rendering,
  // and React renders again before anything is shown, so the zero never reaches the screen.
  const [clock, setClock] = useState({ time, now: 0 });
  // A new `time` starts the countdown again.
  if (clock.now === 0 || clock.time !== time) setClock({ time, now: Date.now() });
  const isOver = clock.now >= time;
  // Depends on `isOver` and not on the clock, so one timer runs through the whole countdown
  // instead of a new one each second. It ends when the time is reached.
  useEffect(
    () => (isOver ? undefined : every(1000, () => setClock({ time, now: Date.now() }))),
    [isOver, time],
  );
  // Rounds up, so that 0 appears only once the time has come: 29,400 ms left show as 30, and 1 ms
  // as 1. A time in the past gives 0.
  return Math.max(0, Math.ceil((time - clock.now) / 1000));
}

const styles = StyleSheet.create({ line: { marginTop: 8 } });
