import { View } from "react-native";
import { SectionButtons } from "@/features/quick_links/components/SectionButtons";

/** The editors' buttons above the highlights. */
export const EditorsButtons = () => (
  <SectionButtons placement="sport">
    <View style={{ height: 8 }} />
  </SectionButtons>
);
