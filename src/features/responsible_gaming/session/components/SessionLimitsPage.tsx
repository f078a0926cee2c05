/*
 * Loads the player's session limits through SessionLimitController and hands them to an editable
 * form by way of LimitContent. The form's own state holds just the typed texts and the selected
 * period. On each render fillSessionLimitForm merges these with the limits in force and returns
 * the fields, texts, errors and the order to send, which the button passes to the controller. The
 * form also watches the time left, which a small label below each field reads from the same
 * controller.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { LimitContent } from "../../components/LimitContent";
import { LimitsPolicyHeader } from "../../components/LimitsPolicyHeader";
import { TextWithHelp } from "../../components/TextWithHelp";
import { useWatched } from "../../components/useWatched";
import { sayLimit } from "../../limits/components/sayLimit";
import { limitsSettings } from "../../limits/limitRules";
import { formatMinutesAsWords } from "../formatMinutesAsWords";
import type { SessionDurationLimits, SessionLimitPeriodType } from "../SessionDurationLimits";
import { SessionLimitController } from "../SessionLimitController";
import {
  fillSessionLimitForm,
  isSessionSinglePeriodMode,
  type SessionLimitFormState,
  sessionPeriodOptions,
} from "../sessionLimitForm";

const textOf = (key: string) => translate(`USER.USER_PAGE.SESSION_LIMITS.${key}`);
/**
 * The key is built from the period's name: "daily" looks up
 * USER.USER_PAGE.SESSION_LIMITS.DAILY_LABEL, so each period needs a text under such a key.
 */
const labelOf = (period: SessionLimitPeriodType) => textOf(`${period.toUpperCase()}_LABEL`);

/** The tab on which players limit how long they play. */
export function SessionLimitsPage() {
  const { limits: own } = useController(SessionLimitController);
  const status = useController(SessionLimitController, (it) => it.limits.status);
  const limits = useController(SessionLimitController, (it) => it.limits.value);
  useWatched(own);
  return (
    <LimitContent status={status} value={limits} onRetry={own.load}>
      {(limits) => <SessionLimitForm limits={limits} />}
    </LimitContent>
  );
}

/**
 * Keeps no copy of the limits: an untouched field takes its text from `limits` on each render, and
 * only typed text overrides it. With 90 minutes in force, a field shows "1:30" until the player
 * edits it.
 */
function SessionLimitForm({ limits }: { readonly limits: SessionDurationLimits }) {
  const controller = useController(SessionLimitController);
  const isSaving = useController(SessionLimitController, (it) => it.limits.isSaving);
  // The time left depends on the limits: it also reloads after they have changed, since the form is then
  // mounted anew.
  useWatched(controller.timeLeft);
  const [state, setState] = useState<SessionLimitFormState>({ typed: {} });
  const form = fillSessionLimitForm(state, limits);
  // There are two levels of `readOnly`. The one for the whole form removes the button and disables
  // every field, while that of a single period disables just its own field and leaves the button
  // in place.
  const { readOnly, values } = limitsSettings().session;
  const offered = sessionPeriodOptions();
  // With a period picker, `fields` holds exactly the selected period. Without one it holds all
  // offered periods, so this is merely the first of them, and undefined if the site offers none.
  // Then the button disappears and the note says that there are no periods.
  const [selected] = form.fields;
  // True only if the form hides some of the offered periods. With a picker and three periods, 1 <
  // 3 shows the segments; with a single offered period, 1 < 1 leaves them out, as there is nothing
  // to choose.
  const hasChoice = form.fields.length < offered.length;
  const isSingle = isSessionSinglePeriodMode();
  const note = isSingle ? sayLimit("ONE_PERIOD.NOTE") : textOf("SECOND_DESCRIPTION");
  // Returns the change handler for one field. Storing a text marks the field as touched, and a
  // cleared field is stored as "", not removed: otherwise it would fall back to the limit in force
  // and the player could not empty it. The updater spreads the latest `typed`, so texts in other
  // fields survive.
  const type = (period: SessionLimitPeriodType) => (text: string) => {
    // The order sends all periods. Loads them now, since no question delays it.
    if (Object.keys(state.typed).length === 0) controller.limits.loadBehindForm();
    // Typing selects the period for good: otherwise an update from the backend could switch to another
    // one.
    setState(({ typed }) => ({ period: selected, typed: { ...typed, [period]: text } }));
  };
  return (
    <LimitsPolicyHeader
      header={textOf("HEADER")}
      policy={textOf("DESCRIPTION")}
      actions={
        selected &&
        !readOnly && (
          <PageFooter>
            <CustomButton
              style="secondary"
              text={isSingle ? sayLimit("ONE_PERIOD.BUTTON") : textOf("CONFIRM_BTN")}
              isEnabled={form.canSubmit}
              isLoading={isSaving}
              onTap={() => controller.setSessionLimits(form.submitted)}
            />
          </PageFooter>
        )
      }
    >
      <View style={styles.fields}>
        {hasChoice && selected && (
          <SegmentedControl
            segments={offered.map((value) => ({ value, label: labelOf(value) }))}
            selected={selected}
            onChanged={(period) => setState((now) => ({ ...now, period }))}
          />
        )}
        {form.fields.map((period) => (
          <CustomTextField
            key={period}
            label={hasChoice ? sayLimit(`VALUE.${period.toUpperCase()}_LIMIT`) : labelOf(period)}
            hint={textOf(`${period.toUpperCase()}_HINT`)}
            value={form.texts[period]}
            onChanged={type(period)}
            inputMode="numeric"
            formatters={[wholeHoursFormatter]}
            maxLength={5}
            isEnabled={!readOnly && !values[period].readOnly}
            isValid={!form.errors[period]}
            errorText={form.errors[period]}
            testID={`${period}_session_limit_field`}
            suffix={
              <AppText size="title" color="textSecondary" style={styles.unit}>
                {textOf("HOURS")}
              </AppText>
            }
            below={<SessionLeftTimeLabel period={period} />}
          />
        ))}
      </View>
      <TextWithHelp
        text={selected ? note : sayLimit("NO_PERIODS")}
        size="small"
        color="textSecondary"
        style={styles.note}
      />
    </LimitsPolicyHeader>
  );
}

/** How much longer the player can play in this period; nothing if unknown. */
function SessionLeftTimeLabel({ period }: { readonly period: SessionLimitPeriodType }) {
  // Undefined both before the time left has been loaded and when the answer lacks this period. The
  // check below compares with undefined, not for falsiness, because 0 minutes left must still be
  // shown.
  const minutes = useController(SessionLimitController, ({ timeLeft }) => timeLeft.value?.[period]);
  if (minutes === undefined) return null;
  return (
    <AppText size="small" weight={600} color="textSecondary" style={styles.timeLeft}>
      {translate("USER.USER_PAGE.TIME-LIMITS.LEFT_TIME")} {formatMinutesAsWords(minutes)}
    </AppText>
  );
}

/** Keeps the hours of a limit such as "1:30", which was set elsewhere. */
const wholeHoursFormatter: InputFormatter = (_, { text, caret }) => {
  // Takes the leading digits and drops everything from the first other character: "1:30" becomes
  // "1", and "a12" becomes "". The caret is then pulled back into the shorter text, from 4 to 1 in
  // the first case, since it must not point past the end.
  const hours = /^\d*/.exec(text)?.[0] ?? "";
  return { text: hours, caret: Math.min(caret, hours.length) };
};

const styles = StyleSheet.create({
  fields: { gap: 12 },
  unit: { paddingEnd: 8 },
  note: { paddingHorizontal: 8, marginTop: 12 },
  timeLeft: { paddingTop: 3, paddingHorizontal: 8 },
});
