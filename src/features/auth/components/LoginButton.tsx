/*
 * Shows either a button that leads to the login page or, during an exclusion, its title as plain
 * text. The exclusion is looked at first and outweighs the state of the session.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { useExclusion } from "@/core/feedback/useExclusion";
import { openLoginPage } from "@/core/navigation/loginPages";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AppText } from "@/ui_kit/text/AppText";
import { UserSessionController } from "../UserSessionController";

/**
 * Callers choose only the look, the text and the test id. The loading state and the tap belong to
 * this component.
 */
type Props = Pick<ComponentProps<typeof CustomButton>, "style" | "text" | "testID">;

/**
 * Opens the login page. Players who have excluded themselves see a notice instead. After a login, it's
 * loading until the profile is there.
 */
export function LoginButton(props: Props) {
  const exclusion = useExclusion();
  // Both hooks run before the branch, since an exclusion may begin or end while this is mounted
  // and React needs the same hooks on each render.
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  if (!exclusion) {
    return <CustomButton {...props} isLoading={isLoggedIn} onTap={() => openLoginPage()} />;
  }
  return (
    <View style={styles.notice}>
      <AppText size="small" weight={600} style={styles.text}>
        {exclusion.title}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, minHeight: 40, justifyContent: "center" },
  text: { textAlign: "center" },
});
