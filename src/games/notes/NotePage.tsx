import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {RequestTimeOut} from '@/ui/sheets/RequestTimeOut';
import {WebViewModal, type WebViewModalProps} from '@/ui/web-view/WebViewModal';

/** The text of a note. Where it can't be shown, the learner tries again or leaves the lesson. */
export function NotePage({
  html,
  ...page
}: {html: string} & Pick<WebViewModalProps, 'onScroll' | 'setIsErrorReportModalVisible' | 'slug'>) {
  const navigation = useNavigation();
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <>
      <WebViewModal
        key={attempt}
        isGame
        isHtml
        displayingURL={html}
        showGrammarTitle={false}
        showContinueButton={false}
        onCloseButtonPress={() => setHasFailed(true)}
        {...page}
      />
      <RequestTimeOut
        isVisible={hasFailed}
        onRetry={() => {
          setHasFailed(false);
          setAttempt(attempt + 1);
        }}
        onGoBack={() => navigation.goBack()}
        onDismiss={() => {}}
      />
    </>
  );
}
