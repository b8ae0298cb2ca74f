import {writeFile} from '../storage/files';

export async function startRecording(path: string): Promise<() => Promise<void>> {
  const input = await navigator.mediaDevices.getUserMedia({audio: true});
  const recorder = new MediaRecorder(input);
  const recorded = new Promise<Blob>(resolve => {
    recorder.ondataavailable = ({data}) => resolve(data);
  });
  recorder.start();
  return async () => {
    recorder.stop();
    const sound = await recorded;
    for (const track of input.getTracks()) track.stop();
    await writeFile(path, new Uint8Array(await sound.arrayBuffer()));
  };
}
