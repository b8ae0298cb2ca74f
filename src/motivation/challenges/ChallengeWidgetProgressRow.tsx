/*
 * Shows the count of done days inside a translated title, with a row of day lights below when the
 * challenge has pictures for them. A press on the card shows or hides the description, which
 * starts hidden.
 */
import {useState} from 'react';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {CardPicture, CardTitle, WidgetCard} from '../WidgetCard';
import {ChallengeDayIconRow} from './ChallengeDayIconRow';
import type {DayIcons} from './challengeCatalog';

/**
 * Must match the marker in the translated titles character for character.
 */
const COUNT = '%d/%d';

type ChallengeWidgetProgressRowProps = {
  icon: number;
  /** With "%d/%d" for the days done. */
  titleTemplate: string;
  description: string;
  currentDay: number;
  durationDays: number;
  dayIcons?: DayIcons;
};

/** How many days of a running challenge are done. */
export function ChallengeWidgetProgressRow({
  icon,
  titleTemplate,
  description,
  currentDay,
  durationDays,
  dayIcons,
}: ChallengeWidgetProgressRowProps) {
  const {blueLight, common} = useTheme().colors;
  const [isDescriptionShown, setIsDescriptionShown] = useState(false);
  // Cuts the title around the marker so that the count can have its own colour. "Day %d/%d done"
  // gives "Day " and " done", with "3/7" between them for day 3 of 7. A title without the marker
  // gets ": " and the count at its end.
  const [before, after = ''] = titleTemplate.includes(COUNT)
    ? titleTemplate.split(COUNT, 2)
    : [`${titleTemplate}: `];
  return (
    <WidgetCard
      testID="ChallengeWidgetProgressRow"
      onPress={() => setIsDescriptionShown(isShown => !isShown)}
      picture={<CardPicture image={icon} alt="Challenge icon" />}
    >
      <CardTitle>
        <VUText variant="label.md" color={common[700]}>
          {before}
          <VUText variant="label.md" color={blueLight[500]}>
            {`${currentDay}/${durationDays}`}
          </VUText>
          {after}
        </VUText>
      </CardTitle>
      {isDescriptionShown ? (
        <VUText variant="body.sm.default" color={common[700]}>
          {description}
        </VUText>
      ) : null}
      {dayIcons ? (
        <ChallengeDayIconRow litCount={currentDay} total={durationDays} {...dayIcons} />
      ) : null}
    </WidgetCard>
  );
}
