/*
 * Gives each weight from 400 to 700 its Geologica font, under the name that the theme computes for
 * it, so that styles and loaded fonts agree.
 */
import { Geologica_400Regular } from "@expo-google-fonts/geologica/400Regular";
import { Geologica_500Medium } from "@expo-google-fonts/geologica/500Medium";
import { Geologica_600SemiBold } from "@expo-google-fonts/geologica/600SemiBold";
import { Geologica_700Bold } from "@expo-google-fonts/geologica/700Bold";
import { fontFamily } from "@/core/theme/typography";

export const fonts = {
  [fontFamily(400)]: Geologica_400Regular,
  [fontFamily(500)]: Geologica_500Medium,
  [fontFamily(600)]: Geologica_600SemiBold,
  [fontFamily(700)]: Geologica_700Bold,
};
