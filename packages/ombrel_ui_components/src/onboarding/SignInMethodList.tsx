import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { useOmbrelTheme, useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

export type SignInMethod = 'apple' | 'google' | 'discord' | 'phone' | 'username';

type Props = {
  /** The available methods, from top to bottom. */
  methods: readonly SignInMethod[];
  flow: 'none' | 'signIn' | 'signUp' | 'discord';
  /** A sign-in with an external service is in progress. Only the methods without such a service can be selected. */
  pending?: boolean;
  onMethodTap: (method: SignInMethod) => void;
};

type Look = { icon: ImageName; backgroundColor: string; color: string; keepIconColors?: boolean };

const looks: Record<SignInMethod, Look> = {
  apple: { icon: 'assets/images/apple_white.webp', backgroundColor: colors.grey[900], color: '#FFFFFF' },
  google: {
    icon: 'assets/images/sign_in_google_logo.webp',
    backgroundColor: colors.blueGrey[300],
    color: '#000000',
    keepIconColors: true,
  },
  discord: { icon: 'assets/images/discord_white.webp', backgroundColor: '#5865F2', color: '#FFFFFF' },
  phone: { icon: 'assets/images/phone.webp', backgroundColor: 'transparent', color: '#000000' },
  username: {
    icon: 'assets/images/person_outline.webp',
    backgroundColor: 'transparent',
    color: '#000000',
  },
};

export function SignInMethodList({ methods, flow, pending = false, onMethodTap }: Props) {
  const { regular16 } = useOmbrelTheme().textStyles;
  const { phoneNumberProvider, signInWith, signUpWith, signInWithUsername } = useUiTexts();
  const providers = { apple: 'Apple', google: 'Google', discord: 'Discord', phone: phoneNumberProvider };
  const titles = { none: () => '', signIn: signInWith, signUp: signUpWith, discord: signInWith };
  return (
    <View style={styles.list}>
      {methods.map((method) => {
        const { icon, backgroundColor, color, keepIconColors } = looks[method];
        const isExternal = method !== 'phone' && method !== 'username';
        return (
          <OmbrelButton
            key={method}
            title={method === 'username' ? signInWithUsername : titles[flow](providers[method])}
            style="outlined"
            leadingIcon={icon}
            keepIconColors={keepIconColors}
            contentColor={color}
            titleStyle={[regular16, { color }]}
            backgroundColor={backgroundColor}
            borderWidth={isExternal ? 0 : 1}
            borderColor={colors.blueGrey[500]}
            padding={padding}
            wide
            onTap={pending && isExternal ? undefined : () => onMethodTap(method)}
          />
        );
      })}
    </View>
  );
}

// With more padding, the titles wouldn't fit on a small phone in some languages.
const padding = { left: 12, top: 16, right: 12, bottom: 16 };

const styles = StyleSheet.create({ list: { gap: 6 } });
