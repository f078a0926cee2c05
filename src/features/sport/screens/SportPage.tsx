import { LiveAndUpcoming } from "../components/LiveAndUpcoming";

/** All that is played and will be played. */
export const SportPage = () => <LiveAndUpcoming mode="sport" />;
