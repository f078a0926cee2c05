import { LiveGamesList } from "../components/LiveGamesList";

/** The live games of all sports. */
export const LivePage = () => <LiveGamesList mode="sport" />;
