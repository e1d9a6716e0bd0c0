type Point = readonly [number, number];

/** Returns the SVG path of a hexagon with a corner at the top, as high as the box. `radius` rounds its corners. */
export function hexagonPath(width: number, height: number, radius: number): string {
  const corners = Array.from({ length: 6 }, (_, i): Point => {
    const angle = ((60 * i - 30) * Math.PI) / 180;
    return [width / 2 + (height / 2) * Math.cos(angle), height / 2 + (height / 2) * Math.sin(angle)];
  });
  const roundedLength = Math.max(0, radius) * Math.tan(Math.PI / 6);
  const steps = corners.map((corner, i) => {
    const start = moveTowards(corner, corners.at(i - 1)!, roundedLength);
    const end = moveTowards(corner, corners[(i + 1) % 6]!, roundedLength);
    // With the control points at 77% of the distance to the corner, the curve is closest to an arc.
    const curve = [
      moveTowards(start, corner, roundedLength * 0.7698),
      moveTowards(end, corner, roundedLength * 0.7698),
      end,
    ];
    return `${i === 0 ? 'M' : 'L'}${formatPoint(start)}${roundedLength > 0 ? `C${curve.map(formatPoint).join(' ')}` : ''}`;
  });
  return `${steps.join('')}Z`;
}

function moveTowards([x, y]: Point, [toX, toY]: Point, distance: number): Point {
  const length = Math.hypot(toX - x, toY - y) || 1;
  return [x + ((toX - x) * distance) / length, y + ((toY - y) * distance) / length];
}

const formatPoint = (point: Point) => point.map((value) => Number(value.toFixed(2))).join(',');
