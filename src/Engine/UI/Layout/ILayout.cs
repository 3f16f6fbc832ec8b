namespace Engine;

/// <summary>
/// A component that gives its object or the children sizes and places. Whenever something below or the own size has changed, all widths are given
/// first, from the top of the tree down, then all heights: so a wrapped text knows its width when it is asked for its height.
/// </summary>
public interface ILayout
{
    void LayoutHorizontally();

    void LayoutVertically();
}
