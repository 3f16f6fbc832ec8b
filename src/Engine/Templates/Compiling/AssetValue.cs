namespace Engine;

/// <summary>Something that is asked for by its name when the template is loaded.</summary>
internal sealed record AssetValue(string Name, bool IsTemplate);
