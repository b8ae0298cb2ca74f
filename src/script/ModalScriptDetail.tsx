import {ActivityIndicator, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import type {ScriptCell} from '@/content/script/scriptFile';
import {CardLearnContent} from '@/exercise/card/CardLearnContent';
import {ButtonIconSmallStroke} from '@/ui/buttons/ButtonIconSmallStroke';
import {IconButton} from '@/ui/buttons/IconButton';
import {IcClose} from '@/ui/pictures/IcClose';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type ModalScriptDetailProps = Pick<
  ScriptCell,
  'glyph' | 'romanization' | 'soundInScript' | 'toneClass'
> & {
  toneClassLabel: string;
  /** Only for a character with a recording. */
  onPlayAudio?: () => void;
  playing?: boolean;
  audioLoading?: boolean;
  onClose: () => void;
  closeLabel: string;
  audioLabel: string;
  testID?: string;
};

/** One character large, with what there is to know about it. */
export function ModalScriptDetail({
  glyph,
  romanization,
  soundInScript,
  toneClass,
  toneClassLabel,
  onPlayAudio,
  playing = false,
  audioLoading = false,
  onClose,
  closeLabel,
  audioLabel,
  testID = 'ModalScriptDetail',
}: ModalScriptDetailProps) {
  const {background, blueLight, common} = useTheme().colors;
  return (
    <View style={{width: '100%', paddingBottom: spacing.md}}>
      <View style={{height: 56, justifyContent: 'center'}}>
        <IconButton
          testID={`${testID}.Close`}
          alt={closeLabel}
          onPress={onClose}
          iconElement={<IcClose color={background[700]} />}
          style={{alignItems: 'flex-start', paddingHorizontal: 0}}
        />
      </View>
      <CardLearnContent
        testID={`${testID}.Card`}
        label={glyph}
        isSingleBox
        isBottom
        isStatic
        contentSlot={
          <View style={{flex: 1}}>
            <VUText variant="target.xl" color={common[700]}>
              {glyph}
            </VUText>
            <VUText variant="body.md.default" color={common[700]}>
              {romanization}
            </VUText>
            <VUText variant="body.sm.default" color={common[550]}>
              {soundInScript}
            </VUText>
          </View>
        }
        trailingSlot={
          onPlayAudio ? (
            <ButtonIconSmallStroke
              testID={`${testID}.Audio`}
              accessibilityLabel={audioLabel}
              onPress={onPlayAudio}
              iconElement={
                audioLoading ? (
                  <ActivityIndicator
                    testID={`${testID}.AudioLoading`}
                    size="small"
                    color={background[700]}
                  />
                ) : (
                  <IcAudio color={playing ? blueLight[700] : background[700]} />
                )
              }
            />
          ) : (
            <View />
          )
        }
      />
      {toneClass ? (
        <View
          testID={`${testID}.ToneClass`}
          style={{flexDirection: 'row', gap: spacing.xs, paddingTop: spacing.md}}
        >
          <VUText variant="body.md.emphasized" color={common[700]}>
            {toneClassLabel}
          </VUText>
          <VUText variant="body.md.default" color={common[700]}>
            {toneClass}
          </VUText>
        </View>
      ) : null}
    </View>
  );
}

/** A loudspeaker with two waves. */
export function IcAudio({color, size = icon.md}: {color: string; size?: number}) {
  return (
    <Svg width={size} height={size} viewBox="-2 -3.35 24 24" fill={color} aria-hidden>
      <Path d="M1 5.4h3.4L9.6 1v15.3L4.4 11.9H1a1 1 0 0 1-1-1V6.4a1 1 0 0 1 1-1Z" />
      <Path d="M12 4.6a4.8 4.8 0 0 1 0 8.1v-2.6a2.6 2.6 0 0 0 0-2.9Z" />
      <Path d="M12 .3a8.9 8.9 0 0 1 0 16.7v-2.2a6.8 6.8 0 0 0 0-12.3Z" />
    </Svg>
  );
}
