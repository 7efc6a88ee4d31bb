/** Sound from the microphone, in the format that the browser records by itself. */
import { keepFile } from './media'
import { withPermission } from './permissions'

export interface Recording {
  /** Frees the microphone at once. */
  stop(): void
  /** The local address of the file, once the recording is stopped or its microphone has gone. Empty without sound. */
  file: Promise<string>
}

const reasons: Record<string, string> = {
  NotAllowedError: '没有麦克风权限，请在系统设置中允许后再试',
  NotReadableError: '麦克风正被其他应用使用',
}

const extensions: Record<string, string> = { 'audio/mp4': 'm4a', 'audio/ogg': 'ogg' }

function soundFile(pieces: Blob[]) {
  const type = pieces[0]!.type.split(';')[0]!
  return new File(pieces, `recording.${extensions[type] ?? 'webm'}`, { type })
}

/** Rejects where there is no microphone to be had, with a message fit for the member. */
export async function startRecording(): Promise<Recording> {
  let microphone: MediaStream | undefined
  const stop = () => microphone?.getTracks().forEach(track => track.stop())
  try {
    microphone = await withPermission('microphone', () => navigator.mediaDevices.getUserMedia({ audio: true }))
    const recorder = new MediaRecorder(microphone)
    const pieces: Blob[] = []
    recorder.ondataavailable = ({ data }) => data.size && pieces.push(data)
    const file = new Promise<string>(resolve => {
      recorder.onstop = () => {
        stop()
        resolve(pieces.length ? keepFile(soundFile(pieces)) : '')
      }
    })
    recorder.start()
    return {
      file,
      stop() {
        if (recorder.state !== 'inactive') recorder.stop()
        stop()
      },
    }
  } catch (cause) {
    stop()
    throw new Error(reasons[(cause as Error).name] ?? '这台设备没有可用的麦克风', { cause })
  }
}
