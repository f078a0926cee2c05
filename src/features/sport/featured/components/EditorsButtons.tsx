import { View } from "react-native";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { useButtonsWait } from "@/features/quick_links/components/useButtonsWait";

/** The editors' buttons above the highlights. */
export function EditorsButtons() {
  if (useButtonsWait("sport")) return null;
  return (
    <CmsMenuButtons placement="sport">
      <View style={{ height: 8 }} />
    </CmsMenuButtons>
  );
}
