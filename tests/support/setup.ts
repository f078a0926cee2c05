import { cleanup } from "@testing-library/react";
import { afterEach } from "vitest";

// The files share one document, so nothing takes a test's elements away by itself.
afterEach(cleanup);
