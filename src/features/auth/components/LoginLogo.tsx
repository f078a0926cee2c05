import { StyleSheet, View } from "react-native";
import { loginValues } from "@/core/brand/loginValues";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";

/** The brand's logo above the forms for login and registration, for brands that want it. */
export const LoginLogo = () =>
  loginValues.showLoginLogo && (
    <View style={styles.logo}>
      <BrandLogo size={31} />
    </View>
  );

const styles = StyleSheet.create({
  logo: { alignItems: "flex-start", marginTop: 16, marginBottom: 32, marginHorizontal: 8 },
});
