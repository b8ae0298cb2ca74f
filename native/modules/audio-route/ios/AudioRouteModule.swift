import AVFoundation
import ExpoModulesCore

private let changed = "AudioRouteChanged"

private let kinds: [AVAudioSession.Port: String] = [
  .headphones: "wired",
  .usbAudio: "wired",
  .bluetoothA2DP: "bluetoothA2DP",
  .bluetoothLE: "bluetoothLE",
  .bluetoothHFP: "bluetoothHFP",
  .builtInSpeaker: "speaker",
  .builtInReceiver: "receiver",
]

private let reasons: [AVAudioSession.RouteChangeReason: String] = [
  .newDeviceAvailable: "newDeviceAvailable",
  .oldDeviceUnavailable: "oldDeviceUnavailable",
  .categoryChange: "categoryChange",
]

public class AudioRouteModule: Module {
  private var observer: NSObjectProtocol?

  public func definition() -> ModuleDefinition {
    Name("AudioRoute")

    Events(changed)

    AsyncFunction("getOutputs") { () -> [String] in
      return self.outputs()
    }

    OnStartObserving(changed) {
      self.observer = NotificationCenter.default.addObserver(
        forName: AVAudioSession.routeChangeNotification,
        object: nil,
        queue: nil
      ) { [weak self] notification in
        self?.tell(notification)
      }
    }

    OnStopObserving(changed) {
      if let observer = self.observer {
        NotificationCenter.default.removeObserver(observer)
      }
      self.observer = nil
    }
  }

  private func tell(_ notification: Notification) {
    let value = notification.userInfo?[AVAudioSessionRouteChangeReasonKey] as? UInt
    let reason = value.flatMap { AVAudioSession.RouteChangeReason(rawValue: $0) }
    sendEvent(changed, [
      "outputs": outputs(),
      "reason": reason.flatMap { reasons[$0] } ?? "other",
    ])
  }

  private func outputs() -> [String] {
    return AVAudioSession.sharedInstance().currentRoute.outputs.map { kinds[$0.portType] ?? "other" }
  }
}
