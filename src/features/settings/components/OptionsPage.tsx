/*
 * Shows a list of choices as radio rows above a confirm button, and leaves storing the result to
 * its caller. The stored code is turned into an option by findOption, which gives useSelection its
 * starting row. Taps change that selection alone; confirming passes the chosen code to onSave and
 * then shows the toast.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SelectConfirmButton } from "@/ui_kit/buttons/SelectConfirmButton";
import { useSelection } from "@/ui_kit/choices/useSelection";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { findOption, type SettingsOption } from "../changeOptions";

interface Props {
  readonly title: string;
  readonly info?: string;
  readonly options: readonly SettingsOption[];
  /**
   * The stored code. If no option has it, the page starts on the first option.
   */
  readonly current: number;
  readonly onSave: (code: number) => void;
  /** The toast after saving. */
  readonly successText: string;
  /** At the end of the app bar. */
  readonly actions?: ReactNode;
  /** Guests are asked to log in. */
  readonly isForPlayers?: boolean;
}

/**
 * Uses the translated name, so the ID changes with the language as well as the state: a chosen
 * "Any odds" gives "SettingsCheckLine_Text_Any odds_(isChecked=true)".
 */
const idOf = (text: string, isChecked: boolean) =>
  `SettingsCheckLine_Text_${text}_(isChecked=${isChecked})`;

/** A page with options, one of which can be selected. It stays open after saving. */
export function OptionsPage(props: Props) {
  const { title, info, options, current, onSave, successText, actions, isForPlayers } = props;
  // The list must not be empty: findOption falls back on options[0], which would then be
  // undefined.
  const selection = useSelection({ items: options, initial: findOption(options, current) });
  // onSave returns nothing to wait for, so the toast follows as soon as the call returns. If
  // onSave throws, no toast is shown.
  const save = () => {
    if (!selection.selected) return;
    onSave(selection.selected.code);
    showToast(successText, { type: "success" });
  };
  const content = (
    <>
      <ScrollView style={styles.page}>
        {info !== undefined && (
          <View style={styles.info}>
            <NoticeBox text={info} />
          </View>
        )}
        <View role="radiogroup">
          {options.map((option) => (
            <ChoiceRow
              key={option.code}
              title={translate(option.name)}
              isChosen={selection.isSelected(option)}
              onChoose={() => selection.select(option)}
              testID={idOf(translate(option.name), selection.isSelected(option))}
            />
          ))}
        </View>
      </ScrollView>
      <PageFooter>
        <SelectConfirmButton
          staysOpen
          selection={selection}
          text={translate("SETTINGS.ODDS_FORMAT.BUTTON_TITLE")}
          onConfirm={save}
        />
      </PageFooter>
    </>
  );
  // The app bar stays outside PlayersOnly, so the title and the actions don't depend on a login.
  return (
    <View style={styles.page}>
      <MainAppBar title={title} actions={actions} />
      {isForPlayers ? <PlayersOnly>{content}</PlayersOnly> : content}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, info: { padding: 8 } });
