import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { AppText } from "@/ui_kit/text/AppText";

const maxLines = 4;

/** A paragraph of which four lines show, until the player wants the rest. */
export function ShortenedText({ text }: { readonly text: string }) {
  const [isOpen, setOpen] = useState(false);
  const [height, setHeight] = useState({ whole: 0, shown: 0 });
  const isCut = isOpen || height.whole > height.shown + 1;
  return (
    <View>
      {/* An invisible copy in full length: comparing heights tells whether the text is cut. */}
      <View aria-hidden style={styles.measure}>
        <AppText
          color="textSecondary"
          onLayout={({ nativeEvent }) => {
            const whole = nativeEvent.layout.height;
            setHeight((former) => ({ ...former, whole }));
          }}
        >
          {text}
        </AppText>
      </View>
      <AppText
        color="textSecondary"
        numberOfLines={isOpen ? undefined : maxLines}
        onLayout={({ nativeEvent }) => {
          const shown = nativeEvent.layout.height;
          setHeight((former) => ({ ...former, shown }));
        }}
      >
        {text}
      </AppText>
      {/* Always takes its space: otherwise what lies below would jump once the text is measured. */}
      <CoverableView isCovered={!isCut} style={!isCut && styles.hidden}>
        <CustomTapArea
          hitSlop={12}
          aria-expanded={isOpen}
          isEnabled={isCut}
          onTap={() => setOpen(!isOpen)}
          style={styles.link}
        >
          <AppText weight={600} color="accentLink">
            {translate(isOpen ? "NFT_REWARDS.LESS" : "NFT_REWARDS.MORE")}
          </AppText>
        </CustomTapArea>
      </CoverableView>
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { position: "absolute", start: 0, end: 0, opacity: 0, pointerEvents: "none" },
  hidden: { opacity: 0 },
  link: { alignSelf: "flex-start" },
});
