namespace Engine;

/// <summary>The running areas of a stage.</summary>
internal sealed class RectAreaList(Stage stage)
{
    public Stage Stage { get; } = stage;

    public SafeList<RectArea> Running { get; } = [];
}
