import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { useExclusion } from "@/core/feedback/useExclusion";
import { openLoginPage } from "@/core/navigation/loginPages";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AppText } from "@/ui_kit/text/AppText";

type Props = Pick<ComponentProps<typeof CustomButton>, "style" | "text" | "testID">;

/** Opens the login page. Players who have excluded themselves see a notice instead. */
export function LoginButton(props: Props) {
  const exclusion = useExclusion();
  if (!exclusion) return <CustomButton {...props} onTap={() => openLoginPage()} />;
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
