import { PrematchGamesList } from "../components/PrematchGamesList";

/** The upcoming games of all sports. */
export const PrematchPage = () => <PrematchGamesList mode="sport" />;
