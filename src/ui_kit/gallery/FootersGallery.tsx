/*
 * Shows a sheet header and five page footers, all from fixed props and without state. PageFooter
 * takes its buttons as children, one or two of them, and the last footer adds a sum and a caption
 * through props of their own.
 */
import { CustomButton } from "../buttons/CustomButton";
import { PageFooter } from "../frames/PageFooter";
import { SheetHeader } from "../frames/SheetHeader";
import { AmountRow } from "../rows/AmountRow";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

/**
 * Given to the buttons that can be tapped; the disabled and the loading one get no handler at all.
 */
const doNothing = () => undefined;

/** Headers and footers. */
export function FootersGallery() {
  // The amounts are plain texts and nothing is calculated: the button says 50.00 € and the sum
  // 49.00 €, so whoever changes one must look at the other.
  return (
    <EdgeToEdge>
      <GallerySection title="Sheet header">
        <SheetHeader
          title="Filters"
          onClose={doNothing}
          action={{ text: "Reset", onTap: doNothing }}
        />
      </GallerySection>
      <GallerySection title="Footer: usual, not yet, busy, two ways, with the sum">
        <PageFooter>
          <CustomButton style="secondary" text="Next" onTap={doNothing} />
        </PageFooter>
        <PageFooter>
          <CustomButton style="secondary" text="Next" isEnabled={false} />
        </PageFooter>
        <PageFooter>
          <CustomButton style="primary" text="Deposit" isLoading />
        </PageFooter>
        <PageFooter>
          <CustomButton style="grey" text="Back" onTap={doNothing} />
          <CustomButton style="secondary" text="Save" onTap={doNothing} />
        </PageFooter>
        <PageFooter
          sum={<AmountRow label="To your balance" amount="49.00 €" isTotal />}
          caption="It usually takes a minute."
        >
          <CustomButton style="primary" text="Deposit 50.00 €" onTap={doNothing} />
        </PageFooter>
      </GallerySection>
    </EdgeToEdge>
  );
}
