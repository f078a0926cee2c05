/*
 * Draws one promotion of a list: picture and title as one tap area, then the label for those who
 * take part, then a row of buttons. The card is memoized and doesn't listen to
 * PromotionsController itself. The label and the join button do, each with the promotion's code,
 * so a change in what the player has joined reaches them even if the card isn't rendered again.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPromotionDetailsPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { LiteModeSwitcher } from "@/page_frame/LiteModeSwitcher";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import type { CmsPromotion } from "../CmsPromotion";
import { PromotionsController } from "../PromotionsController";
import { OptInButton } from "./OptInButton";

interface Props {
  readonly promotion: CmsPromotion;
}

/** A promotion in a list. */
export const PromotionCard = memo(function PromotionCard({ promotion }: Props) {
  // The picture, the title and the code may each be empty, and then their part is left out.
  // Without a code, the button for the terms is the only one.
  const { id, title, src, optIn } = promotion;
  // Shared by the tap area and the button for the terms. Both refuse rapid taps, as a double tap
  // could otherwise open the page twice.
  const open = () => openPromotionDetailsPage(id);
  return (
    <View style={styles.card}>
      <CustomTapArea label={title} allowsRapidTaps={false} onTap={open} style={styles.part}>
        {src !== "" && (
          <LiteModeSwitcher>
            <SmartImageWidget
              source={src}
              fit="cover"
              style={styles.picture}
              testID="PromotionsList_LiteModeWidget_CachedNetworkImage"
            />
          </LiteModeSwitcher>
        )}
        {title !== "" && (
          <AppText size="title" weight={600} style={styles.text}>
            {title}
          </AppText>
        )}
      </CustomTapArea>
      <OptInStatus code={optIn} />
      <View style={styles.buttons}>
        <View style={styles.button}>
          <CustomButton
            style="grey"
            text={translate("PROMOTIONS.TERMS_BUTTON")}
            allowsRapidTaps={false}
            onTap={open}
          />
        </View>
        {optIn !== "" && (
          <View style={styles.button}>
            <OptInButton code={optIn} isSmall />
          </View>
        )}
      </View>
    </View>
  );
});

/** Shown only if the player takes part. */
function OptInStatus({ code }: { readonly code: string }) {
  // Called for promotions without a code as well; the set of joined codes has no empty text, so
  // this is false for them.
  const takesPart = useController(PromotionsController, (all) => all.takesPart(code));
  return (
    takesPart && (
      <View style={styles.status}>
        <StatusLabel kind="done" text={translate("PROMOTIONS.TAKES_PART")} />
      </View>
    )
  );
}

/**
 * The picture has no height of its own, so it follows from the width: 315 wide gives 315 / 2.1 =
 * 150 high. With `flex: 1`, two buttons share the row equally and a single one fills it.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingHorizontal: 8, paddingTop: 8, paddingBottom: 16 },
  part: { gap: 8 },
  picture: { height: undefined, aspectRatio: 2.1, borderRadius: 5, overflow: "hidden" },
  text: { paddingHorizontal: 8 },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
  status: { paddingHorizontal: 8 },
});
