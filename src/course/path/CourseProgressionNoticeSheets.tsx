import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

/** Why a tap on the path could not do what the learner asked, or what the path shows. */
export function CourseProgressionNoticeSheets({
  isNoFlashcardsModalOpen,
  onDismissNoFlashcards,
  isGhostCrownsModalOpen,
  onGhostInfoModalClose,
  isDownloadModalShown,
  onDownloadModalClose,
}: {
  isNoFlashcardsModalOpen: boolean;
  onDismissNoFlashcards: () => void;
  isGhostCrownsModalOpen: boolean;
  onGhostInfoModalClose: () => void;
  isDownloadModalShown: boolean;
  onDownloadModalClose: () => void;
}) {
  const text = useText();
  return (
    <>
      <BottomSheetOptions
        variant="basic"
        testID="CourseProgression.NoFlashcards.Modal"
        isOpen={isNoFlashcardsModalOpen}
        onClose={onDismissNoFlashcards}
        title={text('txt_no_flashcards_title')}
        picture={
          <ImageBase
            source={ImageAssets.ILLUSTRATION_FLASHCARDS_EMPTY}
            alt="no flashcards illustration"
          />
        }
        content={text('txt_desc_no_flashcards')}
        primaryBtnText={text('btn_got_it')}
        onPrimaryBtnPress={onDismissNoFlashcards}
      />
      <BottomSheetOptions
        variant="basic"
        testID="CourseProgression.GhostCrowns.Modal"
        isOpen={isGhostCrownsModalOpen}
        onClose={onGhostInfoModalClose}
        title={text('txt_ghost_crowns_modal_title')}
        picture={
          <ImageBase
            source={ImageAssets.ILLUSTRATION_GHOST_CROWNS_MD}
            alt="ghost crowns illustration"
          />
        }
        content={text('txt_desc_ghost_crowns_modal_desc')}
        primaryBtnText={text('btn_close')}
        onPrimaryBtnPress={onGhostInfoModalClose}
      />
      {isDownloadModalShown ? (
        <LearnBottomSheetOptions
          title={text('txt_download_in_progress')}
          content={text('txt_download_in_progress_desc')}
          primaryBtnText={text('btn_got_it')}
          onPress={onDownloadModalClose}
          onClose={onDownloadModalClose}
        />
      ) : null}
      <InternetRequiredSheet />
    </>
  );
}
