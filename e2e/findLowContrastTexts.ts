/**
 * Runs in the page. Returns texts with too little contrast, each with its contrast ratio. Blends all layers behind a
 * text, and skips texts with a shadow or over a picture.
 */
export function findLowContrastTexts(): string[] {
  type Color = [red: number, green: number, blue: number, alpha: number];
  const parseColors = (style: string) =>
    [...style.matchAll(/rgba?\(([^)]*)\)/g)].map(([, values]) => {
      const [red = 0, green = 0, blue = 0, alpha = 1] = values!.split(',').map(Number);
      return [red, green, blue, alpha] as Color;
    });
  const blend = (upper: Color, lower: Color) =>
    lower.map((value, i) => (i === 3 ? 1 : upper[i]! * upper[3] + value * (1 - upper[3]))) as Color;
  const luminance = (color: Color) =>
    [0.2126, 0.7152, 0.0722].reduce((sum, weight, i) => {
      const value = color[i]! / 255;
      return sum + weight * (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4);
    }, 0);

  /** Returns the possible background colors at a point, such as each color of a gradient. */
  const findBackgrounds = (x: number, y: number, element: Element): Color[] => {
    const stack = document.elementsFromPoint(x, y);
    const layers: Color[][] = [];
    for (const layer of stack.slice(stack.indexOf(element))) {
      const { backgroundColor, backgroundImage } = getComputedStyle(layer);
      if (layer.matches('img, video, svg, canvas') || backgroundImage.includes('url(')) return [];
      if (backgroundImage !== 'none') layers.push(parseColors(backgroundImage));
      layers.push(parseColors(backgroundColor));
      if (layers.at(-1)![0]?.[3] === 1) break;
    }
    return layers.reduceRight<Color[]>(
      (backgrounds, layer) =>
        backgrounds.flatMap((background) => layer.map((color) => blend(color, background))),
      [[255, 255, 255, 1]],
    );
  };

  // `elementsFromPoint` ignores elements with `pointer-events: none`, so enable pointer events everywhere.
  const pointerEventsStyle = document.createElement('style');
  pointerEventsStyle.textContent = '* { pointer-events: auto !important }';
  document.head.append(pointerEventsStyle);
  const lowContrastTexts = new Set<string>();
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement!;
    const text = texts.currentNode.textContent!.trim();
    if (!/[\p{L}\p{N}]/u.test(text) || element.closest('[aria-disabled=true], [inert]')) continue;
    const range = document.createRange();
    range.selectNodeContents(texts.currentNode);
    const { x, y, width, height } = range.getClientRects()[0] ?? new DOMRect();
    const [left, middle] = [x + Math.min(width / 2, 4), y + height / 2];
    if (!document.elementsFromPoint(left, middle).includes(element)) continue;
    const { color, fontSize, fontWeight, textShadow } = getComputedStyle(element);
    if (textShadow !== 'none') continue;
    const textColor = parseColors(color)[0]!;
    for (let ancestor: Element | null = element; ancestor; ancestor = ancestor.parentElement)
      textColor[3] *= Number(getComputedStyle(ancestor).opacity);
    if (textColor[3] === 0) continue;
    const isLarge = Number(fontWeight) >= 600 || parseFloat(fontSize) >= 24;
    const contrast = Math.min(
      ...findBackgrounds(left, middle, element).map((background) => {
        const [darker, brighter] = [luminance(background), luminance(blend(textColor, background))].toSorted(
          (a, b) => a - b,
        );
        return (brighter! + 0.05) / (darker! + 0.05);
      }),
    );
    if (contrast < (isLarge ? 3 : 4.5)) lowContrastTexts.add(`${contrast.toFixed(1)} ${text.slice(0, 40)}`);
  }
  pointerEventsStyle.remove();
  return [...lowContrastTexts];
}
