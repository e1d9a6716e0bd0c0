import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { tabBarHeight } from 'ombrel_ui_components/src/bars/OmbrelTabBar';
import { MaybePressable } from 'ombrel_ui_components/src/buttons/MaybePressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { ShrinkingHeader, ShrinkingView } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { barHeight, ShrinkingTopBar } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { softTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import type { PublicUser } from '../../../../core/session/publicUser';

interface Props {
  user: PublicUser;
  onBack: () => void;
  onPersonTap: () => void;
  onNameTap?: () => void;
  /** The buttons at the end of the bar. */
  actions: ReactNode;
  /** Stays visible below the bar. */
  tabBar?: ReactNode;
  /** Shown above the bio; `buttons` are shown below it. */
  stats: ReactNode;
  buttons: ReactNode;
  style?: ViewStyle;
}

/** A user's data on top of their cover. On scrolling, name and picture move into the bar and the rest fades. */
export function CollapsingProfileHeader(props: Props) {
  const {
    user,
    onBack,
    onPersonTap,
    onNameTap = onPersonTap,
    actions,
    tabBar,
    stats,
    buttons,
    style,
  } = props;
  const { top } = useSafeAreaInsets();
  const name = user.fullName || user.username;
  const tabsHeight = tabBar ? tabBarHeight : 0;
  return (
    <ShrinkingHeader
      collapsedHeight={top + barHeight + tabsHeight}
      bar={
        <ShrinkingTopBar
          name={name}
          avatar={<PersonAvatar person={user} size={34} />}
          nameOffset={nameOffset}
          top={top}
          onBack={onBack}
          onNameTap={onNameTap}
        >
          {actions}
        </ShrinkingTopBar>
      }
      style={style}
    >
      <View style={[styles.cover, { bottom: tabsHeight }]}>
        <Cover url={user.coverImage} />
      </View>
      <ShrinkingView opacity={[1, 0]} until={0.5} style={{ ...styles.body, paddingTop: top + barHeight + 8 }}>
        <View style={styles.person}>
          <MaybePressable pointerOnly onTap={onPersonTap}>
            <PersonAvatar person={user} size={44} />
          </MaybePressable>
          <MaybePressable onTap={onNameTap} style={styles.names}>
            <View style={styles.name}>
              <OmbrelText
                variant="bold18"
                role="heading"
                numberOfLines={1}
                style={[styles.text, styles.shrinks]}
              >
                {name}
              </OmbrelText>
              {user.isVerified && <VerifiedMark size={18} look="rimmed" />}
            </View>
            <OmbrelText variant="regular14" numberOfLines={1} style={styles.text}>
              {`@${user.username}`}
            </OmbrelText>
          </MaybePressable>
        </View>
        {stats}
        {user.bio !== '' && (
          <MaybePressable onTap={onPersonTap} style={styles.bio}>
            <OmbrelText variant="regular14" numberOfLines={8} style={styles.text}>
              {user.bio}
            </OmbrelText>
          </MaybePressable>
        )}
        {buttons}
      </ShrinkingView>
      {tabBar}
    </ShrinkingHeader>
  );
}

/** Gets darker as the header shrinks, to keep the name readable. */
function Cover({ url }: { url: string }) {
  return (
    <>
      <OmbrelImageView
        source={imageForUrl(url || defaultCover)}
        fallback={<OmbrelImageAsset name={defaultCover} fit="cover" style={StyleSheet.absoluteFill} />}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.shade} />
      <ShrinkingView opacity={[0, 1]} style={styles.collapsedShade} />
    </>
  );
}

const defaultCover = 'assets/images/pod_back.webp';
/** The distance from the name's position in the bar to its position in the expanded header. */
const nameOffset = { x: 0, y: barHeight };

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: colors.blueGrey[700],
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000059' },
  collapsedShade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000040' },
  body: { paddingBottom: 20, gap: 16 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 24 },
  names: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  bio: { paddingHorizontal: 24 },
  text: { color: '#FFFFFF', ...softTextShadow },
  shrinks: { flexShrink: 1 },
});
