/*
 * Explains permanent exclusion and then leads the player on through two questions in a row.
 * Continuing asks the first: declining it goes to the user page, confirming it asks the second.
 * That one leads to a break or to the reasons for closing the account. No exclusion is requested
 * here.
 */
import { StyleSheet } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { popToRootAndOpen } from "../exclusion/popToRootAndOpen";

const textOf = (key: string) => translate(`USER.SELF_EXCLUSION.${key}`);

/**
 * The question's name is the prefix of its four texts: CONFIRMATION_1 gives CONFIRMATION_1.TITLE,
 * .MESSAGE, .CONFIRM and .CANCEL. Declining needs a handler too, since it also leads to another
 * page.
 */
function ask(question: string, onConfirmed: () => void, onDeclined: () => void) {
  const answer = (key: string, onPressed: () => void) =>
    ({ label: textOf(`${question}.${key}`), style: "ok", onPressed }) as const;
  showAlert(textOf(`${question}.TITLE`), {
    subtitle: textOf(`${question}.MESSAGE`),
    primaryAction: answer("CONFIRM", onConfirmed),
    lastAction: answer("CANCEL", onDeclined),
  });
}

/**
 * Confirming means taking the break, and declining means going on to close the account, so
 * swapping the two would reverse the offer. `popToRootAndOpen` is called while the question is
 * built, and the function it returns runs at the press.
 */
const askForBreak = () =>
  ask(
    "CONFIRMATION_2",
    popToRootAndOpen("TimeOutPage"),
    popToRootAndOpen("AccountClosureReasonsPage"),
  );

/** Explains what permanent exclusion means. Players who continue are offered a break first. */
export const PermanentExclusionInfoPage = () => (
  <ProtectionPage
    title={textOf("PERMANENTLY_INFO.TITLE")}
    text={
      <AppText>
        {textOf("PERMANENTLY_INFO.DESCRIPTION_PART1")}{" "}
        <AppText weight={600}>{textOf("PERMANENTLY_INFO.DESCRIPTION_PART2")}</AppText>{" "}
        {textOf("PERMANENTLY_INFO.DESCRIPTION_PART3")}
      </AppText>
    }
    actions={
      <PageFooter>
        <CustomButton
          style="secondary"
          text={textOf("PERMANENTLY_INFO.CONTINUE")}
          onTap={() => ask("CONFIRMATION_1", askForBreak, popToRootAndOpen("UserPage"))}
        />
      </PageFooter>
    }
  >
    <CustomTapArea
      role="link"
      hitSlop={{ top: 12, bottom: 12 }}
      onTap={openHelpPage}
      style={styles.help}
    >
      <AppText color="textSecondary">
        {textOf("PERMANENTLY_INFO.NEED_HELP")}{" "}
        <AppText weight={600} color="accentLink" style={styles.link}>
          {textOf("PERMANENTLY_INFO.LIVE_CHAT_SUPPORT")}
        </AppText>
      </AppText>
    </CustomTapArea>
  </ProtectionPage>
);

const styles = StyleSheet.create({
  help: { paddingHorizontal: 16 },
  link: { textDecorationLine: "underline" },
});
