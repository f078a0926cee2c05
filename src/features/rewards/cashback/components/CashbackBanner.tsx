import { useState } from "react";
import { StyleSheet } from "react-native";
import { handleAppLink } from "@/core/links/handleAppLink";
import { translate } from "@/core/localization/translate";
import { useBanners } from "@/features/content/components/useBanners";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import { HtmlText } from "@/ui_kit/text/HtmlText";

/** What the site's editors say of cashback: the first banner that's for the player. */
export function CashbackBanner() {
  const [banner] = useBanners("cashbackOut");
  const [aspectRatio, setAspectRatio] = useState(2);
  const { src = "", title, content = "" } = banner ?? {};
  return (
    <>
      {src !== "" && (
        <SmartImageWidget
          source={src}
          fit="cover"
          label={title}
          onLoaded={(ratio) => ratio > 0 && setAspectRatio(ratio)}
          style={[styles.picture, { aspectRatio }]}
        />
      )}
      <AppText size="title" weight={600} role="heading" style={styles.heading}>
        {translate("CASINO_CASHBACK.BIG_TITLE_2")}
      </AppText>
      <HtmlText html={content} color="textPrimary" onLink={(address) => handleAppLink(address)} />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 8, paddingTop: 16, paddingBottom: 8 },
  picture: { height: "auto", borderRadius: 5, overflow: "hidden" },
});
