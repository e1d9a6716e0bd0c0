import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { MarkdownTextProps } from './MarkdownBlocks';
import { OmbrelText } from './OmbrelText';

/** A text with Markdown in it. HTML in it stays text. What reads it comes with the first such text. */
export function MarkdownText(props: MarkdownTextProps) {
  const keepsRoom = (
    <View style={{ opacity: 0 }}>
      <PlainText {...props} />
    </View>
  );
  return (
    <Suspense fallback={keepsRoom}>
      <Blocks {...props} />
    </Suspense>
  );
}

/** Markdown can be read as it is, too. */
function PlainText({ text, textStyle, style }: MarkdownTextProps) {
  return (
    <View style={style}>
      <OmbrelText variant="regular16" style={textStyle}>
        {text}
      </OmbrelText>
    </View>
  );
}

const Blocks = lazy(() => import('./MarkdownBlocks').catch(() => ({ default: PlainText })));
