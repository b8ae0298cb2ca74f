Pod::Spec.new do |s|
  s.name           = 'BackupRules'
  s.version        = '1.0.0'
  s.summary        = 'What stays out of backups'
  s.license        = 'MIT'
  s.author         = 'Vantu'
  s.homepage       = 'https://vantu.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :path => '.' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
