import { useFonts } from "expo-font";
import { setTexts } from "@/core/localization/translate";
import { fonts } from "./fonts";
import { RootNavigator } from "./RootNavigator";
import { en } from "./texts/en";

setTexts(en);

export function App() {
  const [hasFonts, fontError] = useFonts(fonts);
  if (!hasFonts && !fontError) return null;
  return <RootNavigator firstPage="LoadPage" />;
}
