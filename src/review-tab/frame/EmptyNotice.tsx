import type {ReactNode} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type EmptyNoticeProps = {
  picture?: ImageSourcePropType;
  alt?: string;
  title: string;
  description: string;
  /** The way on. */
  children: ReactNode;
};

/** Fills a screen that has nothing to show yet. */
export function EmptyNotice({picture, alt = '', title, description, children}: EmptyNoticeProps) {
  const {common} = useTheme().colors;
  const centered = {textAlign: 'center'} as const;
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: spacing.sm,
        padding: spacing.lg,
      }}
    >
      {picture ? (
        <ImageBase
          source={picture}
          alt={alt}
          resizeMode="contain"
          style={{width: 240, height: 180, marginBottom: spacing.md}}
        />
      ) : null}
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header" style={centered}>
        {title}
      </VUText>
      <VUText
        variant="body.md.default"
        color={common[550]}
        style={[centered, {marginBottom: spacing.md}]}
      >
        {description}
      </VUText>
      {children}
    </View>
  );
}
