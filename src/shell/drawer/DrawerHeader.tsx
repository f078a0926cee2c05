import { StyleSheet, View } from "react-native";
import { frameValues } from "@/core/brand/frameValues";
import { useController } from "@/core/state/useController";
import { UserWidget } from "@/features/account/user_page/components/UserWidget";
import { ExternalLoginButton } from "@/features/auth/components/ExternalLoginButton";
import { JoinBlock } from "@/features/auth/components/JoinBlock";
import { LoginForm } from "@/features/auth/components/LoginForm";
import { UserSessionController } from "@/features/auth/UserSessionController";

/** Who the player is and what they have, or the way in for guests. */
export function DrawerHeader() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  if (isLoggedIn) return <UserWidget />;
  const usesForm = !frameValues.usesExternalLogin;
  return (
    <View style={styles.guest}>
      {usesForm ? <LoginForm inDrawer /> : <ExternalLoginButton />}
      <JoinBlock inDrawer />
    </View>
  );
}

const styles = StyleSheet.create({ guest: { gap: 8, paddingTop: 16, paddingHorizontal: 8 } });
