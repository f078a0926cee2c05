import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";

interface Props {
  readonly image: string;
  /** Whose it is, where nothing beside it says so. */
  readonly label?: string;
  readonly testID?: string;
}

/** The mark of a payment method on its plate. */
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
