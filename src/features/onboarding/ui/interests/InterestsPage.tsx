import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelChip } from 'ombrel_ui_components/src/inputs/OmbrelChip';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { SignInStep } from '../../../sign_in/ui/shared/SignInStep';
import type { Interest } from '../../domain/interest';
import { StepFooter } from '../StepFooter';
import { InterestsPresenter } from './InterestsPresenter';

export function InterestsPage() {
  const [viewModel, presenter] = usePresenter(InterestsPresenter);
  const {
    firstInterests,
    moreInterests,
    selectedIds,
    requiredCount,
    isMoreOpen,
    hasFailed,
    isFindingCircles,
  } = viewModel;
  const texts = useStrings();
  const isEnough = selectedIds.size >= requiredCount;
  const chips = { selectedIds, onTap: presenter.toggle };
  return (
    <SignInStep
      title={texts.interestsTitle}
      hint={texts.pickInterestsHint}
      picture={
        <OmbrelImageAsset name="assets/images/multiple_persons.webp" width={40} style={styles.picture} />
      }
      bottomBar={
        <StepFooter
          title={isEnough ? texts.continueLabel : texts.selectedOfCount(selectedIds.size, requiredCount)}
          busy={isFindingCircles}
          onTap={isEnough ? () => void presenter.goToNextStep() : undefined}
        />
      }
    >
      {hasFailed && <NotLoadedNotice onRetry={() => void presenter.load()} />}
      {!firstInterests && !hasFailed && (
        <View style={styles.loader}>
          <OmbrelLoader size={32} />
        </View>
      )}
      {firstInterests && <Chips interests={firstInterests} {...chips} />}
      {moreInterests.length > 0 && (
        <OmbrelPressable onTap={presenter.toggleMore} style={styles.moreButton}>
          <OmbrelText variant="semiBold16">{texts.moreLabel}</OmbrelText>
          <OmbrelImageAsset
            name="assets/images/arrow_down.webp"
            width={14}
            style={isMoreOpen && styles.upwards}
          />
        </OmbrelPressable>
      )}
      {isMoreOpen && <Chips interests={moreInterests} {...chips} />}
    </SignInStep>
  );
}

type ChipsProps = {
  interests: readonly Interest[];
  selectedIds: ReadonlySet<Id>;
  onTap: (interest: Interest) => void;
};

function Chips({ interests, selectedIds, onTap }: ChipsProps) {
  return (
    <View style={styles.chips}>
      {interests.map((interest) => (
        <OmbrelChip
          key={interest.id}
          isCheckbox
          label={interest.emoji ? `${interest.emoji} ${interest.name}` : interest.name}
          isSelected={selectedIds.has(interest.id)}
          onTap={() => onTap(interest)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginBottom: 8 },
  loader: { alignItems: 'center', paddingVertical: 32 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  moreButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    alignSelf: 'flex-start',
    paddingVertical: 16,
  },
  upwards: { transform: [{ rotate: '180deg' }] },
});
