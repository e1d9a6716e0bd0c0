import { lexer, type MarkedToken, type Token, type Tokens } from 'marked';
import { Fragment, type ReactNode } from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from '../theme/colors';
import type { TextVariant } from '../theme/textStyles';
import { isSafeLink } from './links';
import { OmbrelLink } from './OmbrelLink';
import { OmbrelText } from './OmbrelText';

export type MarkdownTextProps = {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  onLinkTap?: (link: string) => void;
  /** Link targets that are allowed besides web and e-mail addresses, such as "report" in the guidelines. */
  ownLinks?: readonly string[];
  style?: StyleProp<ViewStyle>;
};

/** Maximum depth of nested lists and quotes. Real texts have fewer, and hundreds would crash the page. */
const maxDepth = 20;

/** Passed on to all elements of the text. */
type RenderContext = {
  /** Number of lists and quotes around this element. */
  depth: number;
  textStyle?: StyleProp<TextStyle>;
  getLinkAction: (link: string) => (() => void) | undefined;
};

/** Parses and renders the text of a `MarkdownText`. */
export default function MarkdownBlocks(props: MarkdownTextProps) {
  const { text, textStyle, onLinkTap, ownLinks = [], style } = props;
  const getLinkAction = (link: string) =>
    onLinkTap && (isSafeLink(link) || ownLinks.includes(link)) ? () => onLinkTap(link) : undefined;
  return (
    <View style={[styles.blocks, style]}>
      <Blocks tokens={parseMarkdown(text)} context={{ depth: 0, textStyle, getLinkAction }} />
    </View>
  );
}

/**
 * A text with more `*`, `_` and `~` than this isn't parsed. For each of them, the parser searches all earlier ones, so
 * ten thousand would block the page for seconds.
 */
const maxMarks = 2000;

function parseMarkdown(text: string): Token[] {
  if (text.split(/[*_~]/, maxMarks).length === maxMarks) return [plainTextToken(text)];
  try {
    return lexer(text, { gfm: true, breaks: true });
  } catch {
    // The parser throws on a thousand nested quotes.
    return [plainTextToken(text)];
  }
}

const plainTextToken = (text: string): Tokens.Text => ({ type: 'text', raw: text, text });

function Blocks({ tokens, context }: { tokens: Token[]; context: RenderContext }) {
  const innerContext = { ...context, depth: context.depth + 1 };
  return tokens.map((token, i) => (
    <Fragment key={i}>
      {renderBlock(
        context.depth < maxDepth ? (token as MarkedToken) : plainTextToken(token.raw),
        innerContext,
      )}
    </Fragment>
  ));
}

const headings: readonly TextVariant[] = ['bold22', 'bold19', 'bold18'];

function renderBlock(token: MarkedToken, context: RenderContext): ReactNode {
  switch (token.type) {
    case 'space':
    case 'def':
    case 'checkbox':
      return null;
    case 'hr':
      return <View style={styles.rule} />;
    case 'heading':
      return (
        <OmbrelText variant={headings[token.depth - 1] ?? 'bold16'} role="heading">
          {renderInlineTokens(token.tokens, context)}
        </OmbrelText>
      );
    case 'list':
      return token.items.map((item, i) => (
        <View key={i} style={styles.item}>
          <OmbrelText variant="regular16" style={context.textStyle}>
            {getListMarker(token, item, i)}
          </OmbrelText>
          <View style={styles.itemContent}>
            <Blocks tokens={item.tokens} context={context} />
          </View>
        </View>
      ));
    case 'blockquote':
      return (
        <View style={styles.quote}>
          <Blocks tokens={token.tokens} context={context} />
        </View>
      );
    case 'table':
      return [token.header, ...token.rows].map((cells, row) => (
        <View key={row} style={styles.row}>
          {cells.map((cell, i) => (
            <OmbrelText
              key={i}
              variant={row === 0 ? 'bold16' : 'regular16'}
              style={[styles.cell, context.textStyle]}
            >
              {renderInlineTokens(cell.tokens, context)}
            </OmbrelText>
          ))}
        </View>
      ));
    default:
      return (
        <OmbrelText variant="regular16" style={[context.textStyle, token.type === 'code' && styles.code]}>
          {'tokens' in token && token.tokens
            ? renderInlineTokens(token.tokens, context)
            : decodeEntities(token.raw.trimEnd())}
        </OmbrelText>
      );
  }
}

function getListMarker(list: Tokens.List, item: Tokens.ListItem, index: number): string {
  if (item.task) return item.checked ? '☑' : '☐';
  return list.ordered ? `${Number(list.start) + index}.` : '•';
}

function renderInlineTokens(tokens: Token[], context: RenderContext): ReactNode[] {
  return tokens.map((token, i) => (
    <Fragment key={i}>{renderInlineToken(token as MarkedToken, context)}</Fragment>
  ));
}

function renderInlineToken(token: MarkedToken, context: RenderContext): ReactNode {
  switch (token.type) {
    case 'br':
      return '\n';
    case 'strong':
    case 'em':
    case 'del':
      return <Text style={styles[token.type]}>{renderInlineTokens(token.tokens, context)}</Text>;
    case 'codespan':
      return <Text style={styles.code}>{token.text}</Text>;
    case 'escape':
      return token.text;
    case 'link':
    case 'image': {
      const open = context.getLinkAction(decodeEntities(token.href));
      return open ? (
        <OmbrelLink title={decodeEntities(token.text)} onTap={open} style={styles.link} />
      ) : (
        decodeEntities(token.text)
      );
    }
    default:
      return 'tokens' in token && token.tokens
        ? renderInlineTokens(token.tokens, context)
        : decodeEntities(token.raw);
  }
}

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', nbsp: '\u00A0' };

const decodeEntities = (text: string) =>
  text.replace(/&(amp|lt|gt|quot|nbsp);/g, (_, name: string) => entities[name]!);

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  item: { flexDirection: 'row', gap: 8 },
  itemContent: { flex: 1, gap: 4 },
  quote: { paddingLeft: 12, borderLeftWidth: 3, borderColor: colors.blueGrey[400], gap: 8 },
  rule: { height: 1, backgroundColor: colors.blueGrey[400] },
  row: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1 },
  strong: { fontWeight: '700' },
  em: { fontStyle: 'italic' },
  del: { textDecorationLine: 'line-through' },
  // iPhones don't support the generic name `monospace`.
  code: { fontFamily: Platform.OS === 'ios' ? 'Menlo' : 'monospace' },
  link: { color: colors.blue[600] },
});
