import { offerQuickAction } from "@/core/platform/quickActions";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const quickAction = {
  id: "action_incognito",
  title: "Incognito",
  icon: { android: "ic_eye_inactive", ios: "symbol:eye.slash" },
};

/** Hides names and amounts from whoever looks over the player's shoulder, until the app ends. */
export class IncognitoController extends ChangeNotifier {
  isIncognito = false;

  /** Offers incognito mode in the menu that opens with a long press on the app's icon. */
  start() {
    this.own(offerQuickAction(quickAction, (id) => this.setIncognito(id === quickAction.id)));
  }

  setIncognito(next: boolean) {
    this.isIncognito = next;
    this.notify();
  }
}
