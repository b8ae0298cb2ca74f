/*
 * Shows a challenge's icon, title and description in a `WidgetCard` with one button to accept. It
 * holds no state and does not check whether the offer is valid; `ChallengeWidgetSection` decides
 * that before rendering it.
 */
import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CardPicture, WidgetCard} from '../WidgetCard';

type ChallengeWidgetCardProps = {
  /**
   * Number of a bundled image, such as `icon48` of a catalogue entry.
   */
  icon: number;
  title: string;
  description: string;
  acceptLabel: string;
  /**
   * Runs on the button only; the card itself gets no press handler.
   */
  onAccept: () => void;
};

/** Offers a challenge. */
export function ChallengeWidgetCard({
  icon,
  title,
  description,
  acceptLabel,
  onAccept,
}: ChallengeWidgetCardProps) {
  const {common} = useTheme().colors;
  return (
    <WidgetCard
      testID="ChallengeWidgetCard"
      picture={<CardPicture image={icon} alt={`${title} icon`} />}
    >
      <VUText variant="label.md" color={common[700]}>
        {title}
      </VUText>
      <VUText variant="body.sm.default" color={common[700]}>
        {description}
      </VUText>
      <ButtonBase
        testID="ChallengeWidgetCard.AcceptButton"
        onPress={onAccept}
        style={{alignSelf: 'flex-start', marginTop: spacing.xs}}
      >
        {acceptLabel}
      </ButtonBase>
    </WidgetCard>
  );
}
