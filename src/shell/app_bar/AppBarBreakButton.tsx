/*
 * Shows a strip with a button that calls takeDayOff, if the brand's limit values ask for it and
 * the player is logged in. The brand is checked in the outer component, so that the inner one
 * listens to its controllers only where the button can appear.
 */
import { StyleSheet, View } from "react-native";
import { limitValues } from "@/core/brand/limitValues";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { SelfExclusionController } from "@/features/responsible_gaming/exclusion/SelfExclusionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";

/** A button that blocks the player for a day, where the law requires it on every page. */
export const AppBarBreakButton = () => (limitValues.hasBreakButton ? <PlayersButton /> : null);

function PlayersButton() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const controller = useController(SelfExclusionController);
  const isUnderWay = useController(SelfExclusionController, (it) => it.isUnderWay);
  // Comes after the hooks, since React needs them to run in the same order on every render.
  if (!isLoggedIn) return null;
  return (
    <View style={styles.strip}>
      <CustomButton
        style="grey"
        text={translate("MAIN_APP_BAR.BREAK_BUTTON")}
        isLoading={isUnderWay}
        onTap={() => controller.takeDayOff()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ strip: { padding: 8 } });
