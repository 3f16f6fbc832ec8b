namespace Engine;

/// <summary>
/// Sees to the sizes of what stands in a row or column, along which nothing can fill its parent. Where the group gives its children the size that
/// they would like, a size in the template says what that is; where it does not, each child must have one.
/// </summary>
internal static class StackedSizes
{
    public static void Settle(Node group, ErrorList? errors)
    {
        if (group.Components.Find(component => component.Type.IsAssignableTo(typeof(StackGroup))) is not { } stack)
            return;
        var isColumn = stack.Type.IsAssignableTo(typeof(VerticalGroup));
        var way = isColumn ? "Height" : "Width";
        var isControlled = stack.Find("Controls" + way)!.Text?.Text == "true";
        foreach (var child in group.Children)
        {
            if (child.IsTemplate || child.IsUnknown || child.Own.GetValueOrDefault("rect").Text == "false")
                continue;
            var size = SizeOf(child, isColumn);
            if (isControlled && size is { } wanted)
                Wish(child, way, wanted);
            else if (!isControlled && size is null && !SizesItself(child))
                errors?.Add(child.Source, $"<{child.Source.Name.LocalName}> needs a {way.ToLowerInvariant()} here, or <{group.Source.Name.LocalName}> controls{way}=\"true\", which gives each the {way.ToLowerInvariant()} of its content.");
        }
    }

    private static Setting? SizeOf(Node child, bool isColumn)
    {
        if (child.Own.TryGetValue(isColumn ? "height" : "width", out var own))
            return own;
        return child.Own.TryGetValue("size", out var size) && size.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var width, var height]
            ? size with { Text = isColumn ? height : width }
            : null;
    }

    private static void Wish(Node child, string way, Setting size)
    {
        if (child.Component(type => type == typeof(LayoutElement)) is not { } element)
            return;
        element.Find("Preferred" + way)!.Text ??= size;
        // What a part has by itself may shrink where many stand side by side.
        if (size.Source.Parent == child.Source)
            element.Find("Min" + way)!.Text ??= size;
    }

    /// <summary>Whether a fitter gives the child its size, a component of the game's may do so, or it keeps out of the layout.</summary>
    private static bool SizesItself(Node child) => child.Components.Exists(component =>
        component.Type.Assembly != typeof(StackedSizes).Assembly
        || (component.Type.IsAssignableTo(typeof(ILayout)) && !component.Type.IsAssignableTo(typeof(LayoutGroup)))
        || (component.Type == typeof(LayoutElement) && component.Find(nameof(LayoutElement.IgnoresLayout))!.Text?.Text == "true"));
}
