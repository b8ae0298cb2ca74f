import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectPendingDownloadSize} from '@/store/selectors/downloads';
import {selectTargetLanguageName} from '@/store/selectors/languages';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** What would be downloaded, and how much space it takes. */
export function CardDownloadInfo() {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const language = useAppSelector(selectTargetLanguageName);
  const megabytes = useAppSelector(selectPendingDownloadSize);
  return (
    <View
      style={{
        width: '100%',
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.md,
        padding: spacing.md,
        borderWidth: 1,
        borderColor: neutralsLight[100],
        borderRadius: radius.md,
      }}
    >
      <ImageBase
        source={ImageAssets.ICON_ARROW_DOWNLOAD}
        alt=""
        style={{width: icon.md, height: icon.md}}
      />
      <View style={{flex: 1, gap: spacing.xs}}>
        <VUText variant="label.lg" color={common[700]}>
          {text('txt_download_language', language)}
        </VUText>
        <VUText variant="body.md.default" color={common[550]}>
          {`${text('txt_memory_required')} ${megabytes} MB`}
        </VUText>
      </View>
    </View>
  );
}
