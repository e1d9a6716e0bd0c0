import { startTransition, useEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';

type Props = {
  height: number;
  /** For what somebody waits for. */
  atOnce?: boolean;
  children: ReactElement;
};

/** Keeps the place of something and fills it bit by bit, so that a slow phone goes on listening to the finger. */
export function DrawnSoon({ height, atOnce = false, children }: Props) {
  const [isDrawn, setIsDrawn] = useState(atOnce);
  useEffect(
    () => (isDrawn ? undefined : standInLine(() => startTransition(() => setIsDrawn(true)))),
    [isDrawn],
  );
  return isDrawn ? children : <View style={{ height }} />;
}

/** The first one is being drawn. All at once they would be laid out in one go, which takes as long as it takes. */
const line: (() => void)[] = [];

/** Answers how to leave: once it is drawn, or when it is needed no more. */
function standInLine(draw: () => void) {
  if (line.push(draw) === 1) draw();
  return () => {
    const place = line.indexOf(draw);
    line.splice(place, 1);
    if (place === 0) line[0]?.();
  };
}
