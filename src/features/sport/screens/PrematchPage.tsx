/*
 * Renders the prematch games list in its sport mode.
 */
import { PrematchGamesList } from "../components/PrematchGamesList";

export const PrematchPage = () => <PrematchGamesList mode="sport" />;
