namespace Engine;

/// <summary>Somebody who speaks or is seen in scenarios.</summary>
/// <param name="Figure">Their picture.</param>
/// <param name="Name">What they are called.</param>
/// <param name="Voice">How the files of their voice begin; null for one who is not heard.</param>
public sealed record ScenarioRole(ScenarioFileInfo Figure, ScenarioText Name, string? Voice);
