import { View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPage } from '../../../../core/navigation/navigation';
import { useStrings } from '../../../../localization/strings';
import type { CreatedCircle } from '../../domain/openCircleCreation';
import { NewCirclePanel } from './NewCirclePanel';
import { useFinishCreationOnBack } from './useFinishCreationOnBack';

/** Explains seeds and elections, before the user chooses who decides in the new circle. */
export default function NewCircleSeedsPage(circle: CreatedCircle) {
  const texts = useStrings();
  useFinishCreationOnBack(circle);
  const tips = [
    [texts.howAreCirclesGoverned, texts.directorMakesRules],
    [texts.whatAreSeeds, texts.moreSeedsMoreVotes],
    [texts.howAreDirectorsElected, texts.directorElectionExplained],
  ] as const;
  return (
    <NewCirclePanel
      image="assets/images/acorn.webp"
      title={texts.thisIsASeed}
      text={texts.seedsAreCurrency}
      button={texts.continueLabel}
      onTap={() => void openPage('CircleGovernance', circle)}
    >
      {tips.map(([title, text]) => (
        <View key={title}>
          <OmbrelText variant="medium18">{title}</OmbrelText>
          <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
            {text}
          </OmbrelText>
        </View>
      ))}
    </NewCirclePanel>
  );
}
