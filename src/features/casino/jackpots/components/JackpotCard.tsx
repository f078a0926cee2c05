/*
 * Draws one jackpot as a card: a picture fills the background, a logo or the name comes next, and
 * the first pool's amount and title end it. The data comes from useJackpot by id, so a change to
 * that entry in the controller reaches the card without new props. Once the entry is gone, the
 * card draws nothing.
 */
import { StyleSheet, View } from "react-native";
import { cleanText, translate } from "@/core/localization/translate";
import { findProviderLogo } from "@/ui_kit/pictures/providerLogos";
import { VectorPicture } from "@/ui_kit/pictures/VectorPicture";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";
import { JackpotPicture } from "./JackpotPicture";
import { useJackpot } from "./useJackpot";

interface Props {
  readonly id: string;
}

/** A jackpot's name and current amount. */
export function JackpotCard({ id }: Props) {
  const jackpot = useJackpot(id);
  if (!jackpot) return null;
  const { name, kind, currency, pools } = jackpot;
  // The list may be empty. Then this is undefined, and the card shows only its picture and its
  // logo or name.
  const [largest] = pools;
  // The logo depends on the jackpot's kind, while the picture is chosen by its name. Without a
  // logo the name is written out instead.
  const logo = findProviderLogo(kind);
  // An empty title selects the general label below, so no blank name gets into the translated
  // text.
  const title = cleanText(largest?.displayName ?? "");
  return (
    <View style={styles.card} testID={`CollapsibleJackPotCard_${id}`}>
      <View style={StyleSheet.absoluteFill}>
        <JackpotPicture name={name} />
      </View>
      {logo ? (
        <View
          accessible
          role="img"
          aria-label={name}
          testID={`CollapsibleJackPotCard_SvgPicture.asset_(${name.toUpperCase()})`}
        >
          <VectorPicture icon={logo} height={20} color="onImage" />
        </View>
      ) : (
        <AppText
          weight={600}
          color="textOnImage"
          numberOfLines={1}
          testID={`CollapsibleJackPotCard_Text_(${name.toUpperCase()})`}
        >
          {name}
        </AppText>
      )}
      {largest && (
        <>
          <AmountText
            value={largest.collectedAmount}
            currency={currency}
            duration={400}
            size="display"
            weight={700}
            color="textOnImage"
          />
          <AppText weight={600} color="textOnImage" numberOfLines={1}>
            {title
              ? translate("JACKPOTS.NAMED_JACKPOT", { name: title })
              : translate("JACKPOTS.JACKPOT")}
          </AppText>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignItems: "flex-start",
    padding: 16,
    borderRadius: 5,
    overflow: "hidden",
  },
});
