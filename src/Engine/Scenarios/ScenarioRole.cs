namespace Engine;

/// <summary>Somebody who speaks or is seen in scenarios.</summary>
public sealed record ScenarioRole(ScenarioFileInfo Figure, ScenarioText Name);
