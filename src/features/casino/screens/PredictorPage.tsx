import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { buildProductLaunchUrl } from "../products/buildProductLaunchUrl";
import { PlayersFrame } from "../products/components/PlayersFrame";
import { ProductPage } from "../products/components/ProductPage";

/** A game in which players predict results. */
export const PredictorPage = ({ arguments: titled, close }: PageProps<"PredictorPage">) => (
  <ProductPage title={titled?.title || translate("TOP.PREDICTOR_BUTTON")}>
    <PlayersFrame
      findUrl={() => buildProductLaunchUrl("predictor")}
      place="predictor"
      close={close}
      reloadsAfterPayment
    />
  </ProductPage>
);
