/*
 * Renders the live and upcoming view in its eSport mode.
 */
import { LiveAndUpcoming } from "../components/LiveAndUpcoming";

export const ESportPage = () => <LiveAndUpcoming mode="eSport" />;
