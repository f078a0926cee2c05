/*
 * Shows the shared bonus list for the sport product.
 */
import { BonusListPage } from "../components/BonusListPage";

export const SportBonusesPage = () => <BonusListPage product="sport" />;
