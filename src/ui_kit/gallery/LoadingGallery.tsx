/*
 * Puts sections, list ends and a page into their loading, empty and error states side by side. The
 * state comes from the status prop alone, so nothing is loaded and no state changes. Retry buttons
 * lead to an empty handler, and an error stays visible after a tap.
 */
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { ListEnd } from "../states/ListEnd";
import { PageContent } from "../states/PageContent";
import { SectionContent } from "../states/SectionContent";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

const doNothing = () => undefined;
/**
 * The three sections share these props and differ only in status. isEmpty is true in all of them,
 * yet just the loaded one stands for the empty state.
 */
const races = {
  skeleton: <GameRowSkeleton />,
  isEmpty: true,
  emptyText: "No race starts in the next five hours.",
  errorText: "The races could not be loaded.",
  onRetry: doNothing,
  children: undefined,
};

/** Loading, error and empty states of sections. */
export function LoadingGallery() {
  // The page is shown only as failed, so its skeleton and children are undefined. Another status
  // would need real ones.
  return (
    <EdgeToEdge>
      <GallerySection title="A section: on its way, empty, failed">
        <SectionContent {...races} status="loading" />
        <SectionContent {...races} status="loaded" />
        <SectionContent {...races} status="error" />
      </GallerySection>
      <GallerySection title="End of a list: the next page comes, or failed">
        <ListEnd
          status="loading"
          skeleton={<GameRowSkeleton />}
          errorText="More games could not be loaded."
          onRetry={doNothing}
        />
        <ListEnd
          status="error"
          skeleton={<GameRowSkeleton />}
          errorText="More games could not be loaded."
          onRetry={doNothing}
        />
      </GallerySection>
      <GallerySection title="A page that failed">
        <PageContent
          status="error"
          isEmpty
          skeleton={undefined}
          empty={{ drawing: "receipt", title: "No bets yet" }}
          onRetry={doNothing}
        >
          {undefined}
        </PageContent>
      </GallerySection>
    </EdgeToEdge>
  );
}
