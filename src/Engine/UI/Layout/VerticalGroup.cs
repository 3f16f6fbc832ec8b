/*
 * Makes StackGroup stack children from the top edge downwards.
 */
namespace Engine;

/// <summary>A column.</summary>
public class VerticalGroup : StackGroup
{
    private protected override Axis Direction => Axis.Vertical;
}
