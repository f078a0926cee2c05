import { StyleSheet } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly value: number;
  /** What it is the number of: a text key. */
  readonly label: string;
  /** Says that it can be pasted now: a text key. */
  readonly copied: string;
}

/** A number that the player may have to tell the support. A tap copies it. */
export function CopiedNumber({ value, label, copied }: Props) {
  const copy = async () => {
    await copyText(String(value));
    showAlert(translate(copied));
  };
  return (
    <CustomTapArea
      onTap={copy}
      hitSlop={{ top: 8, bottom: 12, left: 12, right: 12 }}
      style={styles.area}
    >
      <AppText size="caption" color="faintText">
        {`${translate(label)} ${value}`}
      </AppText>
      <AppIcon name="copy" size={16} color="faintText" />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  area: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 20 },
});
