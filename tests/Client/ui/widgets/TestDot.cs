using Brannock.UI;

namespace Client.Tests;

/// <summary>A dot of a row of toggle buttons.</summary>
public sealed class TestDot : ToggleButtonBase
{
    public override int Index => SceneObject.SiblingIndex;

    public override void SetIndex(int value)
    {
    }
}
