import { httpPostJson } from "@/core/http/httpPostJson";
import { firebaseProject } from "./firebaseProject";
import { RemoteValuesClient } from "./RemoteValuesClient";
import { readSecret, saveSecret } from "./secureStore";

const client = new RemoteValuesClient({
  project: firebaseProject,
  secureStore: { readSecret, saveSecret },
  postJson: httpPostJson,
});

/** Fetches the Remote Config of the Firebase project set at build time. */
export const fetchRemoteValues = () => client.fetchValues();
