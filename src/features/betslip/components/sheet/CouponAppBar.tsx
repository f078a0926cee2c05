import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { usePageFrame } from "@/page_frame/PageFrame";
import { SheetTitle } from "@/ui_kit/frames/SheetTitle";

interface Props {
  /** Text keys of the views beside each other. One alone isn't named. */
  readonly titles: readonly string[];
  readonly selectedIndex: number;
}

/** The top of the slip: on a sheet with the way down, as a main tab like all of them. */
export function CouponAppBar({ titles, selectedIndex }: Props) {
  const { kind, close } = usePageFrame();
  const isTab = kind === "tab";
  return (
    <MainAppBar
      leading={
        isTab ? undefined : (
          <AppBarIconButton
            icon="chevronDown"
            label={translate("SHEET.CLOSE")}
            onTap={close}
            testID="ExpandedCouponPage_AppIcons.down"
          />
        )
      }
      titleControl={isTab ? undefined : <Title text={translate("COUPON.CHAPTERS.BETSLIP")} />}
      // The button at the foot of the page lets guests in.
      actions={<AppBarAccountArea kind="sport" place="betslip" showsLogin={false} />}
      bottom={
        titles.length > 1 ? (
          <AppBarBottomSegmentedControl
            titles={titles.map((key) => translate(key))}
            selectedIndex={selectedIndex}
            onChanged={(value) => navigationValues.setValue("betslipIndex", value)}
          />
        ) : undefined
      }
    />
  );
}

const Title = ({ text }: { readonly text: string }) => (
  <SheetTitle text={text} testID={`ExpandedCouponPage_Title_${text}`} />
);
