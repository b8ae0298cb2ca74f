import {View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const RADIUS = 106;
const STROKE = 18;
const WIDTH = 2 * RADIUS + STROKE;
const HEIGHT = RADIUS + STROKE;
const ARCH = `M${STROKE / 2} ${HEIGHT - STROKE / 2}a${RADIUS} ${RADIUS} 0 0 1 ${2 * RADIUS} 0`;
const LENGTH = Math.PI * RADIUS;

/** An arch that fills from the left. */
export function ContentFluency({fluency}: {fluency: number}) {
  const {blueLight, common, neutralsLight} = useTheme().colors;
  const arch = {d: ARCH, fill: 'none', strokeWidth: STROKE, strokeLinecap: 'round'} as const;
  return (
    <View style={{alignItems: 'center', paddingBottom: spacing.md}}>
      <Svg width={WIDTH} height={HEIGHT} aria-hidden>
        <Path {...arch} stroke={neutralsLight[200]} />
        {fluency > 0 ? (
          <Path
            {...arch}
            stroke={blueLight[700]}
            strokeDasharray={[(LENGTH * Math.min(fluency, 100)) / 100, 2 * LENGTH]}
          />
        ) : null}
      </Svg>
      <View style={{position: 'absolute', top: HEIGHT / 2, alignItems: 'center'}}>
        <ImageBase
          source={ImageAssets.NEW_ICON_CROWN_BIG}
          alt=""
          style={{width: icon.lg, height: icon.lg}}
        />
        <VUText variant="label.lg" color={common[700]}>
          {`${fluency}%`}
        </VUText>
      </View>
    </View>
  );
}
