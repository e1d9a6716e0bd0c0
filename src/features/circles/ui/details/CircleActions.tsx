import { StyleSheet } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { StatsRow } from 'ombrel_ui_components/src/signs/StatsRow';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CircleStats } from '../../domain/circleStats';
import type { Circle } from '../../domain/circle';
import { mayPostSomething } from '../../domain/circleRights';
import type { CircleDetailsPresenter } from './CircleDetailsPresenter';

interface Props {
  circle: Circle;
  stats: CircleStats | null | undefined;
  presenter: CircleDetailsPresenter;
}

/** A circle's statistics, and the buttons to post and to open the chat. */
export function CircleActions({ circle, stats, presenter }: Props) {
  const { postCapitalized, chatLabel } = useStrings();
  return (
    <>
      {stats !== null && (
        <StatsRow
          isLoading={stats === undefined}
          entries={[
            { type: 'views', value: stats?.views ?? 0 },
            { type: 'posts', value: stats?.posts ?? 0 },
            { type: 'likes', value: stats?.likes ?? 0 },
            { type: 'members', value: circle.membersCount },
          ]}
        />
      )}
      <PlainView style={styles.buttons}>
        <PlainView style={styles.button}>
          <OmbrelButton
            title={postCapitalized}
            style="outlined"
            contentColor={colors.blue[600]}
            padding={padding}
            wide
            opacity={mayPostSomething(circle) ? 1 : 0.5}
            onTap={presenter.post}
          />
        </PlainView>
        <PlainView style={styles.button}>
          <OmbrelButton
            title={chatLabel}
            leadingIcon="assets/images/chat_button_icon.webp"
            contentColor={colors.grey[100]}
            padding={padding}
            wide
            onTap={presenter.openChat}
          />
        </PlainView>
      </PlainView>
    </>
  );
}

const padding = { left: 16, top: 12, right: 16, bottom: 12 };

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
});
