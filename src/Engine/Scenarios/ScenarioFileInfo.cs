namespace Engine;

/// <summary>A file that a scenario names.</summary>
/// <param name="FileName">Its path, such as "Texture/Character/hero".</param>
/// <param name="FileType">What it holds.</param>
public readonly record struct ScenarioFileInfo(string FileName, ScenarioFileType FileType);
