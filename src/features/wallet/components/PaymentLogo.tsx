import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";

interface Props {
  readonly image: string;
  /** For screen readers, if no text beside the logo names the method. */
  readonly label?: string;
  readonly testID?: string;
}

/** A payment method's logo, on a background of its own. */
export function PaymentLogo({ image, label, testID }: Props) {
  const { paymentCardFill: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.plate, { backgroundColor }]}>
      {image !== "" && (
        <SmartImageWidget source={image} width={64} height={40} label={label} testID={testID} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { width: 64, height: 40, borderRadius: 5, overflow: "hidden" },
});
