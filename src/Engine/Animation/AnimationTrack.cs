namespace Engine;

/// <summary>The course of one value.</summary>
[Fill]
public sealed class AnimationTrack
{
    /// <summary>
    /// The object below the animator's, a dot, and the member: a place, such as "Panel.LocalScale" or "Panel.AnchoredPosition.X"; "Panel.Active";
    /// or what a template may fill in one of the object's components, such as "Panel/Picture.Color" or "Panel/Picture.Color.A".
    /// With nothing before the dot, as in ".LocalScale", it is the animator's own object.
    /// </summary>
    public string Path { get; set; } = "";

    /// <summary>In the order of their times.</summary>
    public List<AnimationKey> Keys { get; set; } = [];
}
