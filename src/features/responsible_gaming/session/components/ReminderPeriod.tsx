/*
 * Shows the periods after which a player can be reminded, and asks for confirmation before passing
 * the choice on. The selection is the player's tap or, until there is one, the current setting.
 * Nothing is saved here: the confirmed minutes go to `onConfirmed`, and the caller reports back
 * through `isSaving` and `minutes`.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { type LimitPeriod, minutesOf, periodOfMinutes } from "@/core/config/limitPeriods";
import { showAlert } from "@/core/feedback/showAlert";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { TextWithHelp } from "../../components/TextWithHelp";

const noReminder = "USER.USER_PAGE.REALITY_CHECK.PICKER.NO_LIMIT";

interface Props {
  /** Part of its text keys. */
  readonly name: "REALITY_CHECK" | "SESSION_DURATION";
  readonly periods: readonly LimitPeriod[];
  /** The current setting; 0: no reminder. */
  readonly minutes: number;
  readonly isSaving: boolean;
  /** The player has chosen, and is about to confirm. */
  readonly onAsk?: () => void;
  /**
   * Gets 0 if the player wants no reminder.
   */
  readonly onConfirmed: (minutes: number) => void;
}

/**
 * A page on which players choose after what time they are reminded. At first, the current setting is
 * selected.
 */
export function ReminderPeriod(props: Props) {
  const { name, periods, minutes, isSaving, onAsk, onConfirmed } = props;
  const textOf = (key: string) => translate(`USER.USER_PAGE.${name}.${key}`);
  // Undefined until the player taps a row, so a setting that arrives or changes later still shows
  // as selected.
  const [chosen, setChosen] = useState<number>();
  // 0 is a real choice, so only `undefined` may fall back. If the setting is 60 and the player
  // taps "no reminder", `||` would jump back to 60.
  const selected = chosen ?? minutes;
  const ask = () => {
    onAsk?.();
    showAlert(textOf(selected > 0 ? "MODAL.TITLE" : "MODAL.NO_LIMIT"), {
      subtitle: textOf("MODAL.DESCRIPTION"),
      primaryAction: {
        label: textOf("MODAL.BUTTON.CONFIRM"),
        style: "ok",
        // Passes on what was selected when the dialog opened, which is also what its title was
        // chosen by.
        onPressed: () => onConfirmed(selected),
      },
      lastAction: { label: textOf("MODAL.BUTTON.CANCEL"), style: "ok" },
    });
  };
  // The confirm button is enabled only if the selection is among these options. Someone with a
  // setting of 0 on a site that offers no such row must therefore pick a period first.
  const options = withPeriodOf(minutes, periods);
  return (
    <ProtectionPage
      title={textOf("TITLE")}
      text={textOf("POLICY")}
      actions={
        <PageFooter>
          <CustomButton
            style="secondary"
            text={textOf("OK_BUTTON")}
            isEnabled={options.some((period) => minutesOf(period) === selected)}
            isLoading={isSaving}
            onTap={ask}
          />
        </PageFooter>
      }
    >
      <SectionHeader title={textOf("EACH")} />
      <View role="radiogroup">
        {options.map((period) => (
          <ChoiceRow
            key={minutesOf(period)}
            title={minutesOf(period) > 0 ? formatLimitPeriod(period) : translate(noReminder)}
            isChosen={minutesOf(period) === selected}
            onChoose={() => setChosen(minutesOf(period))}
          />
        ))}
      </View>
      {options.length === 0 && (
        <TextWithHelp text={translate("PROTECTION_ORDER.NO_PERIODS")} style={styles.note} />
      )}
    </ProtectionPage>
  );
}

/** The site may have offered other periods when the player chose theirs. */
function withPeriodOf(minutes: number, periods: readonly LimitPeriod[]): readonly LimitPeriod[] {
  // 0 isn't added: it means that there is no setting to preserve, and whether "no reminder" can be
  // chosen is up to the site.
  if (minutes === 0 || periods.some((period) => minutesOf(period) === minutes)) return periods;
  // With 30 and 60 on offer and a setting of 45, the rows are 30, 45 and 60. `sort` changes its
  // array in place, so it works on a copy and leaves the caller's periods alone.
  return [...periods, periodOfMinutes(minutes)].sort((a, b) => minutesOf(a) - minutesOf(b));
}

const styles = StyleSheet.create({ note: { padding: 16 } });
