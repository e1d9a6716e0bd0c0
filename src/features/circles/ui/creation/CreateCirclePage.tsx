import { BottomActionButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { StyleSheet, View } from 'react-native';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { PostType } from '../../../posts/domain/post';
import { CircleFormFrame } from '../editing/CircleFormFrame';
import { CircleTextFields } from '../editing/CircleTextFields';
import { CircleVisibilityChooser } from '../editing/CircleVisibilityChooser';
import { CreateCirclePresenter } from './CreateCirclePresenter';
import { newCircle } from './newCircle';

/** The first step of creating a circle: its name, description, topic and pictures. */
export default function CreateCirclePage({ postKind }: { postKind?: PostType }) {
  const [{ changes, isSaving }, presenter] = usePresenter(CreateCirclePresenter, postKind);
  const texts = useStrings();
  const { name = '', description = '', group, picture, cover } = changes;
  const {
    image = newCircle.image,
    language = newCircle.language,
    visibility = newCircle.visibility,
  } = changes;
  const isComplete = name.trim() !== '' && description.trim() !== '' && group !== undefined;
  return (
    <CircleFormFrame
      title={texts.createNewCircle}
      avatarImage={picture?.uri ?? image}
      cover={cover?.uri ?? ''}
      onChoose={presenter.choose}
      isSaving={isSaving}
      footer={
        <BottomActionButton
          title={texts.nextAction}
          isLoading={isSaving}
          onTap={isComplete ? () => void presenter.openOptionsStep() : undefined}
        />
      }
    >
      <CircleTextFields {...{ name, description }} descriptionLines={3} onChange={presenter.change} />
      <ChoiceField hint={texts.pickAGroup} tag={group?.name} onTap={presenter.chooseGroup} />
      <View style={styles.labeledField}>
        <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
          {texts.primaryLanguage}
        </OmbrelText>
        <ChoiceField
          hint={texts.primaryLanguage}
          value={`${language.flag}${language.displayName.toLowerCase()}`}
          onTap={presenter.chooseLanguage}
        />
      </View>
      <CircleVisibilityChooser value={visibility} onChange={presenter.change} />
    </CircleFormFrame>
  );
}

interface ChoiceFieldProps {
  hint: string;
  value?: string;
  /** The chosen value, if it is shown as a tag. */
  tag?: string;
  onTap: () => Promise<void>;
}

/** A field that opens a list. */
const ChoiceField = ({ hint, value = '', tag, onTap }: ChoiceFieldProps) => (
  <OmbrelTextField
    readOnly
    hint={tag === undefined ? hint : ''}
    name={tag === undefined ? hint : `${hint}, ${tag}`}
    value={value}
    fillColor={colors.blueGrey[200]}
    prefix={
      tag !== undefined && (
        <View style={styles.tag}>
          <OmbrelTag text={tag} backgroundColor={colors.blue[600]} />
        </View>
      )
    }
    suffix={
      <View style={styles.arrow}>
        <OmbrelImageAsset name="assets/images/arrow_down.webp" width={16} />
      </View>
    }
    onTap={() => void onTap()}
  />
);

const styles = StyleSheet.create({
  labeledField: { gap: 8 },
  arrow: { paddingRight: 16 },
  tag: { flexShrink: 1, paddingLeft: 12 },
});
