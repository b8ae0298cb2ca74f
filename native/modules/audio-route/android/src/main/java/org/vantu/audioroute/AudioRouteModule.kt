package org.vantu.audioroute

import android.media.AudioDeviceCallback
import android.media.AudioDeviceInfo
import android.media.AudioManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val CHANGED = "AudioRouteChanged"

/** Android plays on the headphones as soon as some are connected, so those count, not the current one. */
class AudioRouteModule : Module() {
  private val audio: AudioManager?
    get() = appContext.reactContext?.getSystemService(AudioManager::class.java)

  private val connections = object : AudioDeviceCallback() {
    override fun onAudioDevicesAdded(addedDevices: Array<out AudioDeviceInfo>?) =
      tell("newDeviceAvailable")

    override fun onAudioDevicesRemoved(removedDevices: Array<out AudioDeviceInfo>?) =
      tell("oldDeviceUnavailable")
  }

  override fun definition() = ModuleDefinition {
    Name("AudioRoute")

    Events(CHANGED)

    AsyncFunction("getOutputs") { outputs() }

    OnStartObserving(CHANGED) {
      audio?.registerAudioDeviceCallback(connections, null)
    }

    OnStopObserving(CHANGED) {
      audio?.unregisterAudioDeviceCallback(connections)
    }
  }

  private fun tell(reason: String) {
    sendEvent(CHANGED, mapOf("outputs" to outputs(), "reason" to reason))
  }

  private fun outputs(): List<String> =
    audio?.getDevices(AudioManager.GET_DEVICES_OUTPUTS)?.map { kindOf(it.type) } ?: emptyList()

  private fun kindOf(type: Int): String = when (type) {
    AudioDeviceInfo.TYPE_WIRED_HEADPHONES,
    AudioDeviceInfo.TYPE_WIRED_HEADSET,
    AudioDeviceInfo.TYPE_USB_HEADSET -> "wired"
    AudioDeviceInfo.TYPE_BLUETOOTH_A2DP -> "bluetoothA2DP"
    AudioDeviceInfo.TYPE_BLE_HEADSET -> "bluetoothLE"
    AudioDeviceInfo.TYPE_BLUETOOTH_SCO -> "bluetoothHFP"
    AudioDeviceInfo.TYPE_BUILTIN_SPEAKER -> "speaker"
    AudioDeviceInfo.TYPE_BUILTIN_EARPIECE -> "receiver"
    else -> "other"
  }
}
