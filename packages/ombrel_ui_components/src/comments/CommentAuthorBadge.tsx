import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelTag } from '../signs/OmbrelTag';
import { colors } from '../theme/colors';

/** Marks comments by the author of the post. Shown after the name. */
export function CommentAuthorBadge() {
  return (
    <OmbrelTag
      text={useUiTexts().creatorLabel}
      backgroundColor={colors.blue[200]}
      textStyle={text}
      style={pill}
    />
  );
}

const text = { fontSize: 12, lineHeight: 14.4, fontWeight: '400', color: colors.blue[800] } as const;
const pill = { paddingHorizontal: 6, paddingVertical: 3, borderRadius: 100 };
