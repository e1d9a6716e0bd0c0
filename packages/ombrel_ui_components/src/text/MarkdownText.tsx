import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { MarkdownTextProps } from './MarkdownBlocks';
import { OmbrelText } from './OmbrelText';

/** Renders a Markdown text. HTML is shown as text. The parser is downloaded when it is first needed. */
export function MarkdownText(props: MarkdownTextProps) {
  const placeholder = (
    <View style={{ opacity: 0 }}>
      <PlainText {...props} />
    </View>
  );
  return (
    <Suspense fallback={placeholder}>
      <Blocks {...props} />
    </Suspense>
  );
}

/** The unparsed text. Reserves the space while the parser loads, and is shown if it can't be loaded. */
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
