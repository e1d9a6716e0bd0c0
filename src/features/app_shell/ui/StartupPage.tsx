import { useEffect } from 'react';
import { SplashView } from 'ombrel_ui_components/src/brand/SplashView';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { splash } from '../../../core/device/splash';
import { startApp } from '../domain/startApp';

/** Shows the animated logo until the app opens its first page. */
export function StartupPage() {
  useEffect(() => {
    splash.hide();
    void startApp();
  }, []);
  return <SplashView background={colors.grey[200]} animate />;
}
