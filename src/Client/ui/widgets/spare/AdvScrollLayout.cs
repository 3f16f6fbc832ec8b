using System.Numerics;
using Brannock.Extensions;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>Lets all children be placed by their upper left corners, as recycling lists do.</summary>
public class AdvScrollLayout : Component, ILayout
{
    public void LayoutHorizontally()
    {
    }

    public void LayoutVertically()
    {
        foreach (var child in SceneObject.Children)
            child.Transform.SetPivotAndAnchors(new Vector2(0, 1));
    }
}
