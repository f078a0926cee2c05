import { View } from "react-native";
import { SectionButtons } from "@/features/quick_links/components/SectionButtons";

/** The buttons that the site's editors have set up in the CMS, above the highlights. */
export const EditorsButtons = () => (
  <SectionButtons placement="sport">
    <View style={{ height: 8 }} />
  </SectionButtons>
);
