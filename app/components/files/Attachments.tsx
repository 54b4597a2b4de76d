import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { useIsLocked } from '@/components/FormFrame';
import { ShowToastMessage } from '@/components/messages/toast';
import { TooltipComponent } from '@/components/TooltipComponent';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { PickedFile } from '@/platform/pick';
import { useField } from '@/state/drafts';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useWhenOnline } from '@/state/useWhenOnline';
import {
  type AddedFile,
  addFile,
  changeFiles,
  type FilesDraft,
  keyOf,
  MOST_FILES,
  refuseLarge,
} from './addedFiles';
import { AddTile, FileTile, tiles } from './FileTile';
import { GetDocImage } from './GetDocImage';
import { findFailed, upload } from './uploads';

type OnPicked = (uri: string, file: PickedFile) => void;

interface Props {
  draft: FilesDraft;
  title: string;
  /** Explains which files are needed. */
  info?: string;
  /** The name under which a file is stored. */
  getName?: (name: string) => string;
  /** Replaces the default file picker. */
  openPicker?: (onPicked: OnPicked) => void;
  /** The form sends the files itself, so they aren't uploaded in advance. */
  isSentWithForm?: boolean;
  /**
   * Returns the reason if a file is too large. Gets its size and the size of all others, in bytes.
   */
  refuse?: (size: number, held: number) => string | undefined;
  /** Opens a file. */
  preview?: (file: AddedFile) => void;
}

const openAttachmentPicker = (onAttachmentSelected: OnPicked) =>
  navigate(NAVIGATION.ATTACHMENT_PICKER, { onAttachmentSelected });

const showFile = ({ url, address, fileType = '' }: AddedFile) =>
  navigate(NAVIGATION.SHOWDOCSWRAPPER, {
    type: fileType,
    ...(url ? { uriPath: url } : { address }),
  });

/** True while a picked file is being copied. The form must wait for it. */
export const useIsAdding = ({ id }: Pick<FilesDraft, 'id'>) =>
  useAppState(({ uploadState }) => uploadState.adding[id] ?? false);

/** Whether all files are on the server. If not, tells people to wait, and retries failed uploads. */
export const checkUploaded = (draft: FilesDraft) => {
  const { adding } = getStore().getState().uploadState;
  const files = draft.get('attachments');
  const isComplete = !adding[draft.id] && files.every(({ url }) => url);
  if (!isComplete) ShowToastMessage(getText('filesNotUploaded'));
  for (const file of files) if (!file.url && !file.isCancelled) upload(draft, file);
  return isComplete;
};

/** Up to five files of a form, which people can add, open and remove. */
export const Attachments = ({
  draft,
  title,
  info,
  getName = (name) => name,
  openPicker = openAttachmentPicker,
  isSentWithForm = false,
  refuse = refuseLarge,
  preview = showFile,
}: Props) => {
  const isLocked = useIsLocked();
  const [files] = useField(draft, 'attachments');
  const { uploads } = useFields('uploadState', 'uploads');
  const isAdding = useIsAdding(draft);
  const dispatch = useDispatch();

  useEffect(() => {
    if (isSentWithForm) return;
    for (const file of files) {
      // Includes uploads that were interrupted when the app was killed.
      const isNew = !file.url && file.address && !file.isCancelled;
      if (isNew && !uploads[file.address ?? '']) upload(draft, file);
    }
  }, [draft, files, uploads, isSentWithForm]);

  const failed = findFailed(files, uploads);
  const uploadAgain = () => {
    for (const file of failed) upload(draft, file, true);
  };
  useWhenOnline(failed.length > 0, uploadAgain, true);

  const add = async (_: string, file: PickedFile) => {
    const held = draft.get('attachments').reduce((sum, { size = 0 }) => sum + size, 0);
    const refusal = refuse(file.size, held);
    if (refusal) return ShowToastMessage(refusal);
    const mark = (isOn: boolean) =>
      dispatch({ type: 'FILE_ADDING', form: draft.id, isAdding: isOn });
    mark(true);
    try {
      await addFile(draft, { ...file, name: getName(file.name) });
    } catch {
      ShowToastMessage(getText('fileNotKept'));
    } finally {
      mark(false);
    }
  };

  return (
    <View>
      <View style={styles.head}>
        <CText look="label" textMessage={title} />
        {info ? <TooltipComponent description={info} /> : null}
      </View>
      <View style={tiles.row}>
        {files.map((file, position) => {
          const status = file.url ? undefined : uploads[file.address ?? ''];
          const hasStopped = status ? status !== 'running' : file.isCancelled;
          return (
            <FileTile
              key={keyOf(file)}
              testID={`removeAttachment${position}`}
              disabled={isLocked}
              isBusy={status === 'running'}
              onRetry={hasStopped ? () => upload(draft, file) : undefined}
              onRemove={() =>
                changeFiles(draft, (held) => held.filter((one) => keyOf(one) !== keyOf(file)))
              }
            >
              <GetDocImage
                docType={file.fileType ?? ''}
                uriPath={file.url ?? ''}
                disabled={isLocked}
                onClick={() => preview(file)}
              />
            </FileTile>
          );
        })}
        {files.length < MOST_FILES ? (
          <AddTile
            testID="addAttachment"
            label={title}
            disabled={isLocked}
            isBusy={isAdding}
            onPress={() => openPicker(add)}
          />
        ) : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
