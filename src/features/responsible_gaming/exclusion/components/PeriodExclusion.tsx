/*
 * Shows the periods on offer, optionally with a field for a number of days and one for the
 * password, and hands the choice to `onChosen`. It sends no order itself and reads
 * `SelfExclusionController` only to show that one is under way. The chosen option and the typed
 * text are separate states that clear each other, and the period derived from them decides on the
 * button and on the end shown in the footer.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { type LimitPeriod, minutesOf } from "@/core/config/limitPeriods";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNow } from "@/core/time/useNow";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { TextWithHelp } from "../../components/TextWithHelp";
import { type ExclusionPeriod, isForGood, readTypedDays } from "../ExclusionPeriod";
import type { ExclusionKind } from "../exclusionRequests";
import { exclusionTexts } from "../exclusionTexts";
import { SelfExclusionController } from "../SelfExclusionController";

interface Props {
  /**
   * Only picks the texts here; it doesn't change which periods are offered.
   */
  readonly kind: ExclusionKind;
  /**
   * May be empty: a note then says so, unless the player can type a number of days.
   */
  readonly periods: readonly ExclusionPeriod[];
  /** Whether the player may type another number of days. */
  readonly takesDays?: boolean;
  /**
   * Whether the password field is shown at all.
   */
  readonly needsPassword: boolean;
  /**
   * Whether the button is disabled until the password is filled in. Otherwise the backend reports a
   * missing one.
   */
  readonly waitsForPassword?: boolean;
  /**
   * The password is an empty string if there's no field for it, or if it was left blank where
   * that's allowed.
   */
  readonly onChosen: (period: ExclusionPeriod, password: string) => void;
}

/** A page on which players choose how long to exclude themselves. */
export function PeriodExclusion(props: Props) {
  const { kind, periods, takesDays = false, needsPassword, waitsForPassword, onChosen } = props;
  const texts = exclusionTexts[kind];
  const [option, setOption] = useState<ExclusionPeriod>();
  // Kept as typed rather than as a number, so that unreadable input stays in the field beside its
  // error.
  const [days, setDays] = useState("");
  const [password, setPassword] = useState("");
  // True for a block as well as for an exclusion, and until the outcome is there, so the button
  // keeps loading after the confirmation.
  const isUnderWay = useController(SelfExclusionController, (it) => it.isUnderWay);
  // Undefined until something valid is chosen or typed, which keeps the button disabled and the
  // footer without an end.
  const period = option ?? readTypedDays(days);
  // Without `waitsForPassword`, an empty password passes even where one is needed. With both set,
  // a single character is enough: whether it's the right one is for the backend to say.
  const isProved = !needsPassword || !waitsForPassword || password !== "";
  // Emptying the text matters: otherwise the field would still show a number that no longer
  // counts, since `option` goes first.
  const choose = (next: ExclusionPeriod) => {
    setOption(next);
    setDays("");
    Keyboard.dismiss();
  };
  // The option has to go, or it would keep overriding the typed days. After a tap on one week and
  // then typing 3, `option` is undefined and the period comes from "3".
  const typeDays = (text: string) => {
    setOption(undefined);
    setDays(text);
  };
  return (
    <ProtectionPage
      title={translate(texts.title)}
      text={translate(texts.text)}
      actions={
        <PageFooter
          sum={
            period && !isForGood(period) ? (
              <End label={translate(texts.end)} period={period} />
            ) : undefined
          }
        >
          <CustomButton
            style="secondary"
            text={translate(texts.button)}
            isEnabled={period !== undefined && isProved}
            isLoading={isUnderWay}
            onTap={() => period && onChosen(period, password)}
          />
        </PageFooter>
      }
    >
      <SectionHeader title={translate("PROTECTION_ORDER.HOW_LONG")} />
      <View role="radiogroup">
        {periods.map((one) => (
          <ChoiceRow
            key={keyOf(one)}
            title={formatLimitPeriod(one)}
            isChosen={option !== undefined && keyOf(one) === keyOf(option)}
            onChoose={() => choose(one)}
          />
        ))}
      </View>
      {periods.length === 0 && !takesDays && (
        <TextWithHelp text={translate("PROTECTION_ORDER.NO_PERIODS")} style={styles.note} />
      )}
      {takesDays && (
        <View style={styles.field}>
          <CustomTextField
            label={translate("USER.USER_PAGE.SELF_EXCLUSION.FORM.OTHER.LABEL")}
            hint={translate("USER.USER_PAGE.SELF_EXCLUSION.FORM.OTHER.HINT")}
            value={days}
            onChanged={typeDays}
            inputMode="numeric"
            maxLength={3}
            isValid={days === "" || readTypedDays(days) !== undefined}
            errorText={translate("USER.USER_PAGE.SELF_EXCLUSION.FORM.OTHER.ERROR")}
          />
        </View>
      )}
      {needsPassword && (
        <View style={styles.field}>
          <CustomTextField
            isPassword
            label={translate(texts.password)}
            value={password}
            onChanged={setPassword}
            maxLength={50}
          />
        </View>
      )}
    </ProtectionPage>
  );
}

/** Two options may have the same length, and be different things to the backend. */
const keyOf = ({ unit, amount, exclusionType }: ExclusionPeriod) =>
  `${amount} ${unit} ${exclusionType}`;

interface EndProps {
  readonly label: string;
  readonly period: LimitPeriod;
}

/** When the exclusion would end. Updated while the player hesitates. */
function End({ label, period }: EndProps) {
  // For one day that's 1440 * 60,000 = 86,400,000 ms from now. Periods without an end don't get
  // here, as the footer leaves this row out for them.
  const end = new Date(useNow() + minutesOf(period) * 60_000);
  return <AmountRow label={label} amount={dateFormatPattern(end, "basic")} />;
}

const styles = StyleSheet.create({
  note: { padding: 16 },
  field: { paddingHorizontal: 8, paddingTop: 16 },
});
