import type { Upload } from '@contract/types';
import { StatusBar } from 'expo-status-bar';
import { memo, type ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { colors, RfH } from '@/foundation/theme';
import { Picture } from '../pictures/Picture';

interface WrapperContainerProps {
  children?: ReactNode;
  bgColor?: string;
  /** Behind the clock and the battery. */
  statusBarColor?: string;
  /** Under the content, beside the phone's own gesture bar. */
  safeAreaContainerColor?: string;
  barStyle?: 'dark-content' | 'light-content';
  containerStyle?: StyleProp<ViewStyle>;
  /** A picture behind the whole screen. */
  backgroundBanner?: Partial<Upload> | null;
  /** On Android the content begins under the status bar. */
  translucent?: boolean;
}

/** The frame of a screen: the phone's safe areas, its status bar and the background. */
export const WrapperContainer = memo(function WrapperContainer({
  children,
  bgColor = colors.pageBackground,
  statusBarColor = colors.pageBackground,
  safeAreaContainerColor = colors.pageBackground,
  barStyle = 'dark-content',
  containerStyle,
  backgroundBanner = null,
  translucent = false,
}: WrapperContainerProps) {
  const { top, bottom } = useSafeAreaInsets();
  const bar = <StatusBar style={barStyle === 'dark-content' ? 'dark' : 'light'} />;
  if (backgroundBanner) {
    return (
      <View style={[styles.fill, { paddingTop: top, paddingBottom: bottom }]}>
        {bar}
        <View style={StyleSheet.absoluteFill}>
          <Picture
            image={thumbnailUrl(backgroundBanner, ThumbnailTypeEnum.LARGE)}
            width="100%"
            height="100%"
            fit="cover"
          />
        </View>
        <View style={[styles.fill, Platform.OS === 'android' && { paddingTop: RfH(30) }, containerStyle]}>
          {children}
        </View>
      </View>
    );
  }
  const strip = translucent && Platform.OS === 'android' ? 0 : top;
  return (
    <View style={[styles.fill, { backgroundColor: safeAreaContainerColor, paddingBottom: bottom }]}>
      {bar}
      <View style={{ height: strip, backgroundColor: statusBarColor }} />
      <View style={[styles.fill, { backgroundColor: bgColor }, containerStyle]}>{children}</View>
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
