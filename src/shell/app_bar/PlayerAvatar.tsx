/*
 * Draws a circle with up to two initials from the player's first and last names, or a user icon
 * when both are blank.
 */
import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Width and height of the circle. Below 40 the initials are set in the small text size; the icon
   * stays at 20.
   */
  readonly size: number;
}

/** The player's initials, where they have told their name. */
export function PlayerAvatar({ size }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  // Spreading a name splits it by code points, so a character made of a surrogate pair isn't cut
  // in half. " Ann" and "Lee" give "AL"; a blank last name leaves "A".
  const initials = useController(UserSessionController, ({ profile: { personal } }) =>
    [personal.firstName, personal.lastName].map((name) => [...name.trim()][0] ?? "").join(""),
  );
  return (
    <View
      aria-hidden
      style={[
        styles.circle,
        { width: size, height: size, borderRadius: size / 2, backgroundColor },
      ]}
    >
      {initials ? (
        <AppText size={size < 40 ? "small" : "body"} weight={600} allowFontScaling={false}>
          {initials.toUpperCase()}
        </AppText>
      ) : (
        <AppIcon name="user" size={20} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: "center", justifyContent: "center" } });
