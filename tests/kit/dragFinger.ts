import { fireEvent } from "@testing-library/react";

interface Way {
  /** Distance from the view's top at which the drag starts. */
  readonly from?: number;
  readonly down?: number;
  readonly aside?: number;
  /** Duration of the drag in milliseconds. */
  readonly time?: number;
}

/** Simulates a drag in a straight line. */
export function dragFinger(view: HTMLElement, { from = 0, down = 0, aside = 0, time = 300 }: Way) {
  const steps = 5;
  const fire = (type: string, step: number) => {
    const event = new MouseEvent(type, { bubbles: true, cancelable: true });
    const values = {
      pageX: (aside * step) / steps,
      pageY: from + (down * step) / steps,
      timeStamp: 1 + (time * step) / steps,
    };
    for (const [name, value] of Object.entries(values)) {
      Object.defineProperty(event, name, { value });
    }
    fireEvent(view, event);
  };
  fire("mousedown", 0);
  for (let step = 1; step <= steps; step++) fire("mousemove", step);
  fire("mouseup", steps);
}
