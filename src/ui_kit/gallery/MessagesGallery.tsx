/*
 * Shows toasts of several types and one alert as ordinary parts of the page. They are rendered
 * directly with fixed props, not requested through a call, so they neither queue nor depend on
 * anything that happened in the app.
 */
import { StyleSheet, View } from "react-native";
import type { AlertRequest } from "@/core/feedback/showAlert";
import { AlertSystem } from "../messages/AlertSystem";
import { CustomToast } from "../messages/CustomToast";
import { GallerySection } from "./GallerySection";

/**
 * Typed as AlertRequest, so a change to that type shows up here when compiling. The actions carry
 * a label and a style but no handler.
 */
const clearBetslip: AlertRequest = {
  testID: "gallery",
  title: "Clear the betslip?",
  subtitle: "All 3 selections will be removed.",
  actions: [
    { label: "Clear", style: "destructive" },
    { label: "Keep", style: "cancel" },
  ],
};

/** Alerts and toasts. */
export function MessagesGallery() {
  // The third toast leaves out type to show the default. The alert's onClose does nothing, so it
  // stays in place after a tap.
  return (
    <>
      <GallerySection title="Toasts">
        <CustomToast type="success" message="Bet ID copied" />
        <CustomToast
          type="error"
          title="Could not place the bet"
          message="The market closed. Remove the selection and try again."
        />
        <CustomToast message="Your bet is being reviewed" />
        <CustomToast
          type="warning"
          title="Check your limits"
          message="You have used 90 % of this week’s deposit limit"
        />
        <CustomToast type="push" message="Northgate Rovers lead 2 : 1" />
      </GallerySection>
      <GallerySection title="Alert">
        <View style={styles.alert}>
          <AlertSystem alert={clearBetslip} onClose={() => undefined} />
        </View>
      </GallerySection>
    </>
  );
}

const styles = StyleSheet.create({ alert: { alignItems: "center", padding: 8 } });
