type Point = readonly [number, number];

/** Returns the SVG path of a hexagon that stands on a corner and is as high as the box. `radius` rounds its corners. */
export function hexagonPath(width: number, height: number, radius: number): string {
  const corners = Array.from({ length: 6 }, (_, i): Point => {
    const angle = ((60 * i - 30) * Math.PI) / 180;
    return [width / 2 + (height / 2) * Math.cos(angle), height / 2 + (height / 2) * Math.sin(angle)];
  });
  const cut = Math.max(0, radius) * Math.tan(Math.PI / 6);
  const steps = corners.map((corner, i) => {
    const start = towards(corner, corners.at(i - 1)!, cut);
    const end = towards(corner, corners[(i + 1) % 6]!, cut);
    // With the control points at 77% of the distance to the corner, the curve is closest to an arc.
    const curve = [towards(start, corner, cut * 0.7698), towards(end, corner, cut * 0.7698), end];
    return `${i === 0 ? 'M' : 'L'}${draw(start)}${cut > 0 ? `C${curve.map(draw).join(' ')}` : ''}`;
  });
  return `${steps.join('')}Z`;
}

function towards([x, y]: Point, [toX, toY]: Point, distance: number): Point {
  const length = Math.hypot(toX - x, toY - y) || 1;
  return [x + ((toX - x) * distance) / length, y + ((toY - y) * distance) / length];
}

const draw = (point: Point) => point.map((value) => Number(value.toFixed(2))).join(',');
