/*
 * Picks one of three headers, and the order of the checks decides which. A player who is logged
 * in, or expected to be, gets the widget even under an exclusion. For guests, an exclusion
 * replaces both login and registration with its title and text.
 */
import { StyleSheet, View } from "react-native";
import { frameValues } from "@/core/brand/frameValues";
import { useExclusion } from "@/core/feedback/useExclusion";
import { UserWidget } from "@/features/account/user_page/components/UserWidget";
import { ExternalLoginButton } from "@/features/auth/components/ExternalLoginButton";
import { JoinBlock } from "@/features/auth/components/JoinBlock";
import { LoginForm } from "@/features/auth/components/LoginForm";
import { useIsLoggedInOrExpected } from "@/features/auth/components/useIsLoggedInOrExpected";
import { AppText } from "@/ui_kit/text/AppText";

/** The player's name and balance, or the login and registration for guests. */
export function DrawerHeader() {
  const isPlayer = useIsLoggedInOrExpected();
  // Read before the first return, though only guests need it, because React needs the same hooks
  // at each render.
  const exclusion = useExclusion();
  if (isPlayer) return <UserWidget />;
  if (exclusion) {
    return (
      <View style={styles.excluded}>
        <AppText weight={700}>{exclusion.title}</AppText>
        <AppText color="textSecondary">{exclusion.text}</AppText>
      </View>
    );
  }
  // Sites with an external login get its button instead of the form; the registration block
  // follows either.
  const usesForm = !frameValues.usesExternalLogin;
  return (
    <View style={styles.guest}>
      {usesForm ? <LoginForm inDrawer /> : <ExternalLoginButton />}
      <JoinBlock inDrawer />
    </View>
  );
}

const styles = StyleSheet.create({
  guest: { gap: 8, paddingTop: 16, paddingHorizontal: 8 },
  excluded: { gap: 4, padding: 16 },
});
