import { View } from "react-native";
import { LiveGamesList } from "../components/LiveGamesList";
import { LiveSportTabs } from "../components/LiveSportTabs";

/** The live games of all sports. */
export function LivePage() {
  return (
    <View style={{ flex: 1 }}>
      <LiveSportTabs mode="sport" />
      <LiveGamesList mode="sport" />
    </View>
  );
}
