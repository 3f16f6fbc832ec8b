/*
 * Makes StackGroup line children up from left to right.
 */
namespace Engine;

/// <summary>A row.</summary>
public class HorizontalGroup : StackGroup
{
    private protected override Axis Direction => Axis.Horizontal;
}
