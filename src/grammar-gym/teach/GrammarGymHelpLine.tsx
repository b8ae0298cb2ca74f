import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {VUText} from '@/ui/typography/VUText';

/** Points to the icon that opens the rules. */
export function GrammarGymHelpLine({color}: {color: string}) {
  const [before, after] = useText()('txt_grammar_gym_feedback_help').split('%s');
  return (
    <VUText variant="body.md.default" color={color} testID="GrammarGym.HelpLine">
      {before}
      <ImageBase
        source={ImageAssets.ICON_INFO_24_LIGHT}
        alt="ⓘ"
        tintColor={color}
        style={{width: 20, height: 20, transform: [{translateY: 4}]}}
      />
      {after}
    </VUText>
  );
}
