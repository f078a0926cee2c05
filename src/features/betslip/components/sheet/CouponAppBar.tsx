import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { usePageFrame } from "@/page_frame/PageFrame";
import { SheetTitle } from "@/ui_kit/frames/SheetTitle";

interface Props {
  /**
   * Text keys for the control that switches between the slip and other views. With a single one, there
   * is no control.
   */
  readonly titles: readonly string[];
  readonly selectedIndex: number;
}

/** The slip's app bar. On a sheet, it has a title and a button that closes the sheet. */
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
      // Guests log in with the button at the bottom of the page.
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
