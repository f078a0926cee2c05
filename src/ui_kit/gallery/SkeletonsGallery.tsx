import { StyleSheet, View } from "react-native";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { GallerySection } from "./GallerySection";

export function SkeletonsGallery() {
  return (
    <GallerySection title="Loading">
      <GameRowSkeleton />
    </GallerySection>
  );
}
