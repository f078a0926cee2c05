/*
 * Shows the shared bonus list for the casino product.
 */
import { BonusListPage } from "../components/BonusListPage";

export const CasinoBonusesPage = () => <BonusListPage product="casino" />;
