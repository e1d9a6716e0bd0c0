import { StyleSheet } from 'react-native';
import { OmbrelSwitch } from 'ombrel_ui_components/src/inputs/OmbrelSwitch';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Circle } from '../../domain/circle';
import type { CircleChanges } from '../../domain/circleChanges';

type Option = Circle['options'][number];

interface Props {
  options: readonly Option[];
  changedOptions: CircleChanges['options'];
  onChange: (changes: CircleChanges) => void;
  maySwitch?: (option: Option) => boolean;
  /** Called when the user taps an option that they may not switch. */
  onRestricted?: () => void;
}

/** The options of a circle, such as comments, each with a switch. */
export const CircleOptionRows = ({
  options,
  changedOptions,
  onChange,
  maySwitch = () => true,
  onRestricted,
}: Props) =>
  options.map((option) => {
    const { name, displayName, emoji, description } = option;
    const value = changedOptions?.[name] ?? option.value;
    const isAllowed = maySwitch(option);
    return (
      <OmbrelListTile
        key={name}
        title={`${displayName} ${emoji}`}
        subtitle={description}
        subtitleMaxLines={3}
        subtitleStyle={styles.subtitle}
        height={64}
        onTap={isAllowed ? undefined : onRestricted}
        style={!isAllowed && styles.dimmed}
        trailing={
          <OmbrelSwitch
            label={displayName}
            value={value}
            onChanged={(isOn) =>
              isAllowed ? onChange({ options: { ...changedOptions, [name]: isOn } }) : onRestricted?.()
            }
          />
        }
      />
    );
  });

const styles = StyleSheet.create({
  subtitle: { fontSize: 14, lineHeight: 18, color: colors.blueGrey[700] },
  dimmed: { opacity: 0.5 },
});
