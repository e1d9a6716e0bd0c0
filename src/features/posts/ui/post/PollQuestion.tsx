import { View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { PollPostContent } from '../../domain/post';

/** A poll's question and its number of votes. */
export function PollQuestion({ poll, maxLines }: { poll: PollPostContent; maxLines?: number }) {
  const texts = useStrings();
  return (
    <View style={{ gap: 4 }}>
      <OmbrelText variant="semiBold18" color={colors.blueGrey[800]} numberOfLines={maxLines}>
        {poll.question}
      </OmbrelText>
      <OmbrelText variant="regular14" color={colors.grey[600]}>
        {texts.votesCount(texts.wholeNumber(poll.votesTotal))}
      </OmbrelText>
    </View>
  );
}
