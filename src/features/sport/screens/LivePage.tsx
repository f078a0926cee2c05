/*
 * Renders the live games list in its sport mode.
 */
import { LiveGamesList } from "../components/LiveGamesList";

export const LivePage = () => <LiveGamesList mode="sport" />;
