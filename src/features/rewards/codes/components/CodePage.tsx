/*
 * Builds the form that the promo code and scratch card pages share: one text field, a note and a
 * button. The typed code lives in the form's state and reaches the caller through `onApply` on a
 * tap. The caller does the sending and reports back through `isApplying`, so this page knows
 * nothing of the backend.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { FormBody } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { FabAwareFooter } from "@/ui_kit/frames/FabFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /** A text key. */
  readonly title: string;
  /** The beginning of the page's other text keys. */
  readonly texts: "BONUSES.PROMO_CODE" | "BONUSES.SCRATCH_CARDS";
  /**
   * Shows the button as loading; it doesn't block `onApply` by itself.
   */
  readonly isApplying: boolean;
  /** Gets the code as it was typed. */
  readonly onApply: (code: string) => void;
}

/** The page for a promo code or a scratch card's number. */
export const CodePage = ({ title, ...form }: Props) => (
  <View style={styles.page}>
    <MainAppBar title={translate(title)} actions={<AppBarAccountArea kind="casino" />} />
    <PlayersOnly>
      <CodeForm {...form} />
    </PlayersOnly>
  </View>
);

/**
 * `texts` is completed here: "BONUSES.PROMO_CODE" gives `BONUSES.PROMO_CODE.HINT_TEXT` for the
 * label.
 */
function CodeForm({ texts, isApplying, onApply }: Omit<Props, "title">) {
  // Nothing clears it after applying, so the player can correct a refused code without typing it
  // all again.
  const [code, setCode] = useState("");
  // Calls `onApply` within the tap itself, with the code of the current render, as the methods of
  // `BonusCodes` require.
  const apply = () => {
    Keyboard.dismiss();
    onApply(code);
  };
  // Placed both in the form's body and in the footer below. Both places get the same code, loading
  // state and handler, so they can't disagree.
  const actions = (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={translate(`${texts}.OK_BUTTON`)}
        isEnabled={code !== ""}
        isLoading={isApplying}
        onTap={apply}
      />
    </PageFooter>
  );
  return (
    <>
      <FormBody actions={actions}>
        <CustomTextField
          label={translate(`${texts}.HINT_TEXT`)}
          value={code}
          onChanged={setCode}
          maxLength={50}
          // Codes are printed in capitals, and the backend is case-sensitive.
          autoCapitalize="characters"
          autoCorrect={false}
          autoFocus
        />
        <AppText size="small" color="textSecondary" style={styles.note}>
          {translate(`${texts}.NOTE`)}
        </AppText>
      </FormBody>
      <FabAwareFooter>{actions}</FabAwareFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  note: { paddingHorizontal: 8, paddingTop: 8 },
});
