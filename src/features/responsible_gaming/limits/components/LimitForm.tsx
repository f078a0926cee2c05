/*
 * Lets players type limits of one kind and submits them once they have confirmed. The state holds
 * just what the player did: typed texts, the chosen period and the errors that fields reported.
 * Each render combines it with the limits in force through fillFromLimits, so a reload reaches the
 * fields that the player left alone. The button calls onAsk, then opens the alert, whose
 * confirmation calls onSubmit.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { hapticClick } from "@/core/platform/haptics";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { LimitsPolicyHeader } from "../../components/LimitsPolicyHeader";
import { TextWithHelp } from "../../components/TextWithHelp";
import type { DepositLimitEntry } from "../DepositLimitEntry";
import type { DepositLimits } from "../DepositLimits";
import { type FilledLimitForm, fillFromLimits, untouchedForm } from "../LimitFormState";
import {
  type DepositLimitPeriod,
  isBrandLimitKindRestricted,
  isLimitEditable,
  type LimitFieldName,
  type LimitKind,
  type LimitProduct,
  limitPeriods,
  limitPeriodsFor,
  usesPeriodSelection,
} from "../limitRules";
import { LimitField } from "./LimitField";
import { sayLimit } from "./sayLimit";

interface Props {
  readonly header: string;
  readonly policy: string;
  readonly kind: LimitKind;
  readonly product?: LimitProduct;
  readonly limits: DepositLimits;
  readonly pendingEntry?: DepositLimitEntry;
  /**
   * Shown below the fields, unless the kind is restricted or has no periods to show; those have
   * texts of their own.
   */
  readonly note: string;
  /** The text of the alert in which players confirm their new limits. */
  readonly confirmDescription: string;
  readonly isSaving: boolean;
  /** Called before the confirmation, to reload the limits in force. */
  readonly onAsk?: () => void;
  readonly onSubmit: (texts: FilledLimitForm["submitted"]) => void;
  /**
   * Without it, there is no button for the assistant.
   */
  readonly onAssistant?: () => void;
  /** Stands above the fields. */
  readonly children?: ReactNode;
}

/** A field for each period that has limits, or for one at a time. */
export function LimitForm(props: Props) {
  const { kind, product, limits, pendingEntry, isSaving, onAsk, onSubmit, onAssistant } = props;
  const [state, setState] = useState(untouchedForm);
  const form = fillFromLimits(state, { kind, limits, pendingEntry });
  const { selectedPeriod, shown, submitted } = form;
  const isSingle = isBrandLimitKindRestricted(kind);
  const showsOne = usesPeriodSelection(kind);

  // Limits can be taken away only in a lenient form with all its periods in view. Otherwise the
  // alert and the note add that they stay.
  const canBeEmptied = form.isLenient && !showsOne;
  // True if a shown field newly becomes 0. A limit that is 0 already doesn't count, but a first
  // limit of 0 does, since `isZero` is then skipped and gives undefined.
  const stopsAll = shown.some((field) => submitted[field] === "0" && !limits[field]?.isZero());

  // The alert outlives the render that opened it, and a reload can change the limits meanwhile.
  // Say 50 and 100 are in force, 20 is typed for the day, and the week then goes to 300:
  // confirming has to send 20 and 300, where the texts of the old render would set the week back
  // to 100.
  const latest = useRef(submitted);
  // Without a dependency list this runs after each render, so the ref keeps up with what the form
  // shows.
  useEffect(() => {
    latest.current = submitted;
  });
  const ask = () => {
    hapticClick("light");
    // Starts the reload before the alert opens, so that its answer can arrive while the player
    // reads.
    onAsk?.();
    const effect = stopsAll ? sayLimit(`ZERO.${kind.toUpperCase()}`) : props.confirmDescription;
    showAlert(translate("USER.USER_PAGE.DEPOSIT_LIMITS.CONFIRM.TITLE"), {
      subtitle: canBeEmptied || isSingle ? effect : `${effect} ${sayLimit("KEPT")}`,
      primaryAction: {
        label: translate("USER.USER_PAGE.DEPOSIT_LIMITS.CONFIRM.YES"),
        style: "ok",
        // Reads the ref at the press. Passing `submitted` here would freeze the texts from when
        // the alert was opened.
        onPressed: () => onSubmit(latest.current),
      },
      lastAction: {
        label: translate("USER.USER_PAGE.DEPOSIT_LIMITS.CONFIRM.NO"),
        style: "cancel",
      },
    });
  };

  const choose = (period: DepositLimitPeriod) => setState((now) => ({ ...now, period }));
  // Typing selects the period for good: otherwise an update from the backend could switch to another
  // one.
  const type = (field: LimitFieldName) => (text: string) =>
    setState((now) => ({
      ...now,
      period: selectedPeriod,
      typed: { ...now.typed, [field]: text },
    }));
  // Several fields can report before the next render. Each update builds on the one before it;
  // spreading the rendered `state` instead would keep just the last report.
  const judge = (field: LimitFieldName) => (hasError: boolean) =>
    setState((now) => ({ ...now, errors: { ...now.errors, [field]: hasError } }));

  // Players without a limit in the shown fields have nothing to keep, so the note leaves that
  // sentence out for them.
  const isKept = !canBeEmptied && shown.some((field) => limits[field] !== undefined);
  const usualNote = isKept ? `${props.note} ${sayLimit("KEPT")}` : props.note;
  const note = isSingle ? sayLimit("ONE_PERIOD.NOTE") : usualNote;
  // If no shown field can be edited, the whole footer is left out, the assistant's button
  // included.
  const canChange = shown.some((field) => isLimitEditable(kind, field));
  return (
    <LimitsPolicyHeader
      header={props.header}
      policy={props.policy}
      actions={
        canChange && (
          <PageFooter>
            {onAssistant && (
              <CustomButton
                style="grey"
                text={sayLimit("ASSISTANT")}
                onTap={() => {
                  hapticClick("light");
                  onAssistant();
                }}
              />
            )}
            <CustomButton
              style="secondary"
              text={sayLimit(isSingle ? "ONE_PERIOD.BUTTON" : "BUTTON")}
              isEnabled={form.canSubmit}
              isLoading={isSaving}
              onTap={ask}
            />
          </PageFooter>
        )
      }
    >
      {props.children}
      {showsOne && (
        <View style={styles.periods}>
          <SegmentedControl
            segments={limitPeriodsFor(kind).map((value) => ({
              value,
              label: sayLimit(`VALUE.${value.toUpperCase()}`),
            }))}
            selected={selectedPeriod}
            onChanged={choose}
          />
        </View>
      )}
      <View style={styles.fields}>
        {(showsOne ? limitPeriods : shown).map((field) => (
          // Hidden fields stay mounted, since each one keeps its error.
          <View key={field} style={!shown.includes(field) && styles.hidden}>
            <LimitField
              {...{ field, kind, product, limits, form }}
              onTextChanged={type(field)}
              onValidityChanged={judge(field)}
            />
          </View>
        ))}
      </View>
      <TextWithHelp
        text={shown.length > 0 ? note : sayLimit("NO_PERIODS")}
        size="small"
        color="textSecondary"
        style={styles.note}
      />
    </LimitsPolicyHeader>
  );
}

const styles = StyleSheet.create({
  periods: { marginBottom: 16 },
  fields: { gap: 12 },
  hidden: { display: "none" },
  note: { paddingHorizontal: 8, marginTop: 12 },
});
