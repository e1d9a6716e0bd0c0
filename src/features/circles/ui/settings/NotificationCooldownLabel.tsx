import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useSecondsLeft } from 'ombrel_ui_components/src/time/useSecondsLeft';
import { useStrings } from '../../../../localization/strings';

/** The time until another notification can be sent to a circle. */
export function NotificationCooldownLabel({ notifiedAt }: { notifiedAt: number }) {
  const { cooldown } = useStrings();
  const seconds = useSecondsLeft(notifiedAt, 120);
  if (seconds === 0) return null;
  const minutesAndSeconds = [Math.floor(seconds / 60), seconds % 60].map((part) =>
    String(part).padStart(2, '0'),
  );
  return (
    <OmbrelText variant="regular14" color={colors.grey[600]}>
      {`•${minutesAndSeconds.join(':')} ${cooldown}`}
    </OmbrelText>
  );
}
