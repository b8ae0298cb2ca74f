import {type RouteProp, useNavigation, useRoute} from '@react-navigation/native';
import type {HomeRoutes} from '@/navigation/routeParams';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {GRAMMAR_GYM_DEFAULTS, getGymForUnit, toWorkoutGames} from './file/grammarGymFile';
import {useGrammarGymQuery} from './file/grammarGymQuery';
import {GrammarGymUnavailable} from './GrammarGymUnavailable';
import {isPlayableSection} from './workout/GrammarGymGame';
import {GrammarGymWorkout} from './workout/GrammarGymWorkout';

/** The grammar gym of one unit. */
export function GrammarGymScreen() {
  const navigation = useNavigation();
  const {params} = useRoute<RouteProp<HomeRoutes, 'course-progression-grammar-gym-scene'>>();
  const {pathUnitId = '', source = '', unitId = ''} = params ?? {};
  const {data: gyms = [], isLoading} = useGrammarGymQuery();
  const gym = getGymForUnit(gyms, Number(pathUnitId));
  const sections = (gym?.sections ?? []).filter(isPlayableSection);
  const games = toWorkoutGames(sections, GRAMMAR_GYM_DEFAULTS.gamesPerSection);
  return (
    // Its steps reach down to the edge: buttons and sheets keep their own distance.
    <VUSafeContainerView style={{paddingBottom: 0}}>
      {games.length > 0 ? (
        <GrammarGymWorkout
          // A link can lead from the gym of one unit straight to that of another.
          key={pathUnitId}
          sections={games}
          teaches={sections.map(({teach}) => teach)}
          pathUnitId={pathUnitId}
          unitId={unitId}
          source={source}
        />
      ) : (
        <GrammarGymUnavailable isLoading={isLoading} onClose={navigation.goBack} />
      )}
    </VUSafeContainerView>
  );
}
