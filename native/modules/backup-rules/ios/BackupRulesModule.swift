import ExpoModulesCore

/// Keeps the app's documents out of backups: the writes that wait for a network, which a restored
/// phone would send again, and the course, which it downloads anew. The mark goes with a folder that
/// is deleted, so each time that the learner leaves the app it is set once more.
public class BackupRulesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("BackupRules")

    OnCreate {
      self.markDocuments()
    }

    OnAppEntersBackground {
      self.markDocuments()
    }
  }

  private func markDocuments() {
    let files = FileManager.default
    guard let documents = files.urls(for: .documentDirectory, in: .userDomainMask).first else {
      return
    }
    let entries = try? files.contentsOfDirectory(at: documents, includingPropertiesForKeys: nil)
    var excluded = URLResourceValues()
    excluded.isExcludedFromBackup = true
    for var entry in entries ?? [] {
      try? entry.setResourceValues(excluded)
    }
  }
}
