import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { RefreshButton } from '../lists/RefreshButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { VerifiedMark } from '../signs/VerifiedMark';
import { OmbrelText } from '../text/OmbrelText';
import { strongTextShadow } from '../theme/textShadows';
import { ShrinkingView } from './ShrinkingHeader';

/** The height of the bar, without the phone's status bar. */
export const barHeight = 50;

type Props = {
  onBack: () => void;
  name: string;
  avatar?: ReactNode;
  isVerified?: boolean;
  onNameTap?: () => void;
  /** The distance from the name's place in this bar to its place in the expanded header. */
  nameOffset: { x: number; y: number };
  /** Space above the bar. */
  top: number;
  /** The buttons at the end of the bar. */
  children: ReactNode;
};

/** The top bar of a header with a picture: the back button, the name once it has moved up here, and a few buttons. */
export function ShrinkingTopBar(props: Props) {
  const { onBack, name, avatar, isVerified, onNameTap, nameOffset, top, children } = props;
  const { backLabel } = useUiTexts();
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <HeaderIconButton label={backLabel} asset="assets/images/arrow_back_full.webp" onTap={onBack} />
      <View style={styles.title}>
        {/* Appears only when it is completely inside the bar. Otherwise it would look cut off over the picture. */}
        <ShrinkingView opacity={[-1, 1]} x={[nameOffset.x, 0]} y={[nameOffset.y, 0]}>
          <OmbrelPressable pointerOnly onTap={onNameTap} style={styles.name}>
            {avatar}
            <OmbrelText
              variant="medium18"
              color="#FFFFFF"
              numberOfLines={1}
              style={[styles.shrinks, strongTextShadow]}
            >
              {name}
            </OmbrelText>
            {isVerified && <VerifiedMark size={18} />}
          </OmbrelPressable>
        </ShrinkingView>
      </View>
      {children}
    </View>
  );
}

const buttonSize = 36;

/** Dark background of a button. Fades out as the header shrinks, because the picture behind it gets blurred. */
const Disc = () => <ShrinkingView opacity={[1, 0]} style={styles.disc} />;

export function HeaderIconButton(
  props: Pick<ComponentProps<typeof OmbrelIconButton>, 'label' | 'asset' | 'onTap'>,
) {
  return (
    <View>
      <Disc />
      <OmbrelIconButton {...props} size={buttonSize} iconSize={20} />
    </View>
  );
}

export const HeaderRefreshButton = () => (
  <RefreshButton color="#FFFFFF" size={buttonSize} background={<Disc />} />
);

const styles = StyleSheet.create({
  bar: {
    height: barHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
  title: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    overflow: 'hidden',
    marginLeft: 4,
    pointerEvents: 'box-none',
  },
  name: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: 6 },
  shrinks: { flexShrink: 1 },
  disc: { ...StyleSheet.absoluteFill, borderRadius: buttonSize / 2, backgroundColor: '#00000080' },
});
