/*
 * Lists the reasons for leaving as radio choices and leads the player on according to the chosen
 * one. A reason that stands for a break opens TimeOutPage. Any other brings up an alert, and only
 * its first action passes the reason on to ExclusionProofService; the second leads to the break
 * page after all.
 */
import { useState } from "react";
import { View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { accountClosureReasons, isTakeBreakReason } from "../exclusion/accountClosureReasons";
import { ExclusionProofService } from "../exclusion/ExclusionProofService";
import { popToRootAndOpen } from "../exclusion/popToRootAndOpen";
import { SelfExclusionController } from "../exclusion/SelfExclusionController";

/**
 * Only for texts under this prefix. The reasons are whole keys themselves and go straight to
 * `translate`.
 */
const textOf = (key: string) => translate(`USER.SELF_EXCLUSION.${key}`);

/**
 * Asks why the player wants to close their account. Those who only want a break are led to that page.
 */
export function AccountClosureReasonsPage() {
  const exclusions = useController(ExclusionProofService);
  const isUnderWay = useController(SelfExclusionController, (it) => it.isUnderWay);
  // Holds the reason's translation key, not the text on the screen, and this key is what
  // `excludePermanently` gets. It's undefined until a row is tapped, which keeps the button
  // disabled.
  const [chosen, setChosen] = useState<string>();
  // Worked out on each render, so the button's text and what `goOn` does follow the same choice.
  const wantsBreak = isTakeBreakReason(chosen);
  const goOn = () => {
    // This way neither asks for confirmation nor calls the exclusion service.
    if (wantsBreak) openPage("TimeOutPage");
    else if (chosen) askToLeave(() => exclusions.excludePermanently(chosen));
  };
  return (
    <ProtectionPage
      title={textOf("PERMANENTLY_INFO.TITLE")}
      text={translate("USER.USER_PAGE.SELF_EXCLUSION.INFO")}
      actions={
        <PageFooter>
          <CustomButton
            style="grey"
            text={textOf("CANCEL_BUTTON")}
            onTap={popToRootAndOpen("UserPage")}
          />
          <CustomButton
            style="secondary"
            text={textOf(wantsBreak ? "TIME_OUT_BUTTON" : "EXCLUDE_ACCOUNT_BUTTON")}
            isEnabled={chosen !== undefined}
            isLoading={isUnderWay}
            onTap={goOn}
          />
        </PageFooter>
      }
    >
      <View role="radiogroup">
        {accountClosureReasons().map((reason) => (
          <ChoiceRow
            key={reason}
            title={translate(reason)}
            isChosen={reason === chosen}
            onChoose={() => setChosen(reason)}
          />
        ))}
      </View>
    </ProtectionPage>
  );
}

/**
 * Neither action merely closes the alert. `popToRootAndOpen` is called while the alert is being
 * built, and what it returns is the handler for the tap.
 */
const askToLeave = (onConfirmed: () => void) =>
  showAlert(textOf("CONFIRMATION.TITLE"), {
    subtitle: textOf("CONFIRMATION.MESSAGE"),
    primaryAction: {
      label: textOf("CONFIRMATION.EXCLUDE_ACCOUNT"),
      style: "ok",
      onPressed: onConfirmed,
    },
    lastAction: {
      label: textOf("CONFIRMATION.PAUSE_ACCOUNT"),
      style: "ok",
      onPressed: popToRootAndOpen("TimeOutPage"),
    },
  });
