import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { PromotionsController } from "../PromotionsController";
import { OptInButton } from "./OptInButton";

interface Props {
  /** The promotion's; empty where nobody has to join. */
  readonly code: string;
  readonly hasWarning: boolean;
}

/** The lower edge of a promotion's page: to join or to leave, and what the law wants to stand there. */
export function PromotionFooter({ code, hasWarning }: Props) {
  const takesPart = useController(PromotionsController, (all) => all.takesPart(code));
  const age = String(siteConfig().partner.minAgeUser || 18);
  return (
    <PageFooter
      sum={
        takesPart ? (
          <StatusLabel kind="done" text={translate("PROMOTIONS.TAKES_PART")} />
        ) : undefined
      }
      caption={
        hasWarning ? translate("WARNING_TEXTS.RISKS_AND_RESPONSIBILITY", { age }) : undefined
      }
    >
      {code !== "" && <OptInButton code={code} />}
    </PageFooter>
  );
}
