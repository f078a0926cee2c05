import { useContext } from "react";
import { ScrollView } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { PageHeader } from "@/shell/PageHeader";
import { AppText } from "@/ui_kit/text/AppText";

const paragraphs = ["STAKE", "WIN", "LIMITS"];

export function FreeDudInfoPage() {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <PageHeader title={translate("COUPON.FREEBET_INFO.TITLE")} />
      <ScrollView
        contentContainerStyle={{ gap: 12, padding: 16, paddingBottom: 16 + (insets?.bottom ?? 0) }}
      >
        {paragraphs.map((name) => (
          <AppText key={name}>{translate(`COUPON.FREEBET_INFO.${name}`)}</AppText>
        ))}
      </ScrollView>
    </>
  );
}
