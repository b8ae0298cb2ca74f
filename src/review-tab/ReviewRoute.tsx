import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {ReviewCategoryScreen} from './demos/ReviewCategoryScreen';
import {ReviewGrammarScreen} from './demos/ReviewGrammarScreen';
import {ConversationOverview} from './dialogues/ConversationOverview';
import {ConversationReviewScreen} from './dialogues/ConversationReviewScreen';
import {FlashCardOverview} from './flashcards/FlashCardOverview';
import {FlashCardReviewScreen} from './flashcards/FlashCardReviewScreen';
import {GrammarGymOverview} from './grammar-gyms/GrammarGymOverview';
import {CultureNoteOverview} from './notes/CultureNoteOverview';
import {CultureNoteReviewScreen} from './notes/CultureNoteReviewScreen';
import {GrammarOverview} from './notes/GrammarOverview';
import {GrammarReviewScreen} from './notes/GrammarReviewScreen';
import {TermsToPracticeOverview} from './terms-to-practice/TermsToPracticeOverview';
import {TermsToPracticeUnit} from './terms-to-practice/TermsToPracticeUnit';
import {MyVocabularyOverview} from './vocabulary/MyVocabularyOverview';
import {MyVocabularyReviewScreen} from './vocabulary/MyVocabularyReviewScreen';

const Stack = createNativeStackNavigator<ReviewRoutes>();

/** The lists of the Review tab and what they open. Whoever opens the stack names the screen. */
export function ReviewRoute() {
  return (
    <Stack.Navigator
      initialRouteName="review-screen"
      screenOptions={{gestureEnabled: false, headerShown: false}}
    >
      <Stack.Screen name="review-screen" component={ReviewCategoryScreen} />
      <Stack.Screen name="grammar-review" component={ReviewGrammarScreen} />
      <Stack.Screen name="dialogue-review-scene" component={ConversationReviewScreen} />
      <Stack.Group screenOptions={{animation: STACK_ANIMATION.SLIDE_FROM_RIGHT}}>
        <Stack.Screen name="vocabulary-review-list" component={MyVocabularyOverview} />
        <Stack.Screen name="culture-note-review-list" component={CultureNoteOverview} />
        <Stack.Screen name="dialogue-review-list" component={ConversationOverview} />
        <Stack.Screen name="grammar-review-list" component={GrammarOverview} />
        <Stack.Screen name="grammar-gym-list" component={GrammarGymOverview} />
        <Stack.Screen name="flash-card-review-list" component={FlashCardOverview} />
        <Stack.Screen name="flash-card-review-scene" component={FlashCardReviewScreen} />
        <Stack.Screen name="vocabulary-review-scene" component={MyVocabularyReviewScreen} />
        <Stack.Screen name="grammar-review-scene" component={GrammarReviewScreen} />
        <Stack.Screen name="culture-note-review-scene" component={CultureNoteReviewScreen} />
        <Stack.Screen name="terms-to-practice-list" component={TermsToPracticeOverview} />
        <Stack.Screen name="terms-to-practice-unit" component={TermsToPracticeUnit} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
