namespace Engine;

/// <summary>The running areas of a stage.</summary>
internal sealed class RectAreaList
{
    public SafeList<RectArea> Running { get; } = [];
}
