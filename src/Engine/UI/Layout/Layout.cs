using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>Has sizes and places reckoned anew where something has changed, and nowhere else.</summary>
public sealed class Layout
{
    /// <summary>What has not settled by then goes on in the next pass: two components that undo each other must not hold up the frame.</summary>
    private const int MostRounds = 8;

    private readonly List<SceneObject> changedDuringPass = [];
    private List<SceneObject> staleRoots = [];
    private List<SceneObject> passRoots = [];
    private bool isRunning;
    private bool isPlacing;

    public Layout(Stage stage)
    {
        stage.LayoutChanged = Mark;
        stage.AddStep(FramePhase.Layout, Run);
    }

    /// <summary>Counts up whenever a wanted size may have become another one.</summary>
    internal int Version { get; private set; }

    /// <summary>Gives an object, and all that depends on it, its final sizes at once. Inside a layout pass it does nothing.</summary>
    public static void ForceNow(SceneObject changed)
    {
        var layout = Stage.Current.Service<Layout>();
        layout.Mark(changed);
        layout.Run();
    }

    /// <summary>The least size that the components of an object ask for.</summary>
    public static float MinSize(SceneObject of, Axis axis) => Math.Max(0, Wish(of, axis == Axis.Horizontal ? static size => size.MinWidth : static size => size.MinHeight));

    /// <summary>The size that the components of an object would like it to have; for the height, at its present width.</summary>
    public static float PreferredSize(SceneObject of, Axis axis) =>
        Math.Max(MinSize(of, axis), Wish(of, axis == Axis.Horizontal ? static size => size.PreferredWidth : static size => size.PreferredHeight));

    /// <summary>The share of the room left over that the components of an object ask for.</summary>
    public static float FlexibleSize(SceneObject of, Axis axis) => Math.Max(0, Wish(of, axis == Axis.Horizontal ? static size => size.FlexibleWidth : static size => size.FlexibleHeight));

    /// <summary>Finishes what is pending.</summary>
    internal void Run()
    {
        if (staleRoots.Count == 0 || isRunning)
            return;
        isRunning = true;
        for (var round = 0; round < MostRounds && staleRoots.Count > 0; round++)
        {
            (passRoots, staleRoots) = (staleRoots, passRoots);
            foreach (var root in passRoots)
                LayoutHorizontally(root);
            Version++;
            foreach (var root in passRoots)
                LayoutVertically(root);
            passRoots.Clear();
            foreach (var changed in changedDuringPass)
                MarkUpwards(changed);
            changedDuringPass.Clear();
        }

        isRunning = false;
    }

    /// <summary>Changes a place or size on behalf of the layout itself, which needs no further pass for it.</summary>
    internal void Place(Transform target, Axis axis, float offset, float size)
    {
        isPlacing = true;
        var index = (int)axis;
        var upperLeft = new Vector2(0, 1);
        if (target.AnchorMin != upperLeft || target.AnchorMax != upperLeft)
        {
            var present = target.Rect.Size;
            target.AnchorMin = target.AnchorMax = upperLeft;
            target.SizeDelta = present;
        }

        var sizeDelta = target.SizeDelta;
        sizeDelta[index] = size;
        target.SizeDelta = sizeDelta;
        var position = target.AnchoredPosition;
        position[index] = axis == Axis.Horizontal ? offset + size * target.Pivot.X : -offset - size * (1 - target.Pivot.Y);
        target.AnchoredPosition = position;
        isPlacing = false;
    }

    /// <summary>Gives an object a size that follows from its content. Only a group above it has to hear of that.</summary>
    internal void Fit(SceneObject target, Axis axis, float size)
    {
        isPlacing = target.Parent?.GetComponent<LayoutGroup>() is null;
        var present = target.Transform.Rect.Size;
        present[(int)axis] = size;
        target.Transform.SetSize(present);
        isPlacing = false;
    }

    private static float Wish(SceneObject of, Func<ILayoutSize, float> read)
    {
        var wish = -1f;
        var priority = int.MinValue;
        foreach (var component in of.ComponentSpan)
        {
            if (component is not ILayoutSize size || !component.Enabled || size.LayoutPriority < priority)
                continue;
            var value = read(size);
            if (value < 0)
                continue;
            wish = size.LayoutPriority > priority ? value : Math.Max(wish, value);
            priority = size.LayoutPriority;
        }

        return wish;
    }

    private void Mark(SceneObject changed)
    {
        if (isPlacing)
            return;
        Version++;
        if (!changed.IsActive)
            return;
        if (isRunning)
            changedDuringPass.Add(changed);
        else
            MarkUpwards(changed);
    }

    /// <summary>Of every marked object, all above are marked too, so the first marked one ends the way up.</summary>
    private void MarkUpwards(SceneObject changed)
    {
        for (var at = changed; !at.IsLayoutStale; at = at.Parent)
        {
            at.IsLayoutStale = true;
            if (at.Parent is null)
            {
                staleRoots.Add(at);
                return;
            }
        }
    }

    private void LayoutHorizontally(SceneObject at)
    {
        if (!at.IsActive || at.IsDestroyed)
            return;
        at.IsLayoutStale |= at.Transform.Rect.Width != at.LaidSize.X;
        if (!at.IsLayoutStale)
            return;
        Arrange(at, Axis.Horizontal);
        at.LaidSize.X = at.Transform.Rect.Width;
        foreach (var child in at.Children)
            LayoutHorizontally(child);
    }

    private void LayoutVertically(SceneObject at)
    {
        if (!at.IsActive || at.IsDestroyed)
            return;
        if (!at.IsLayoutStale && at.Transform.Rect.Height == at.LaidSize.Y)
            return;
        at.IsLayoutStale = false;
        Arrange(at, Axis.Vertical);
        at.LaidSize.Y = at.Transform.Rect.Height;
        foreach (var child in at.Children)
            LayoutVertically(child);
    }

    /// <summary>The object's own size comes first, then its children's.</summary>
    private static void Arrange(SceneObject at, Axis axis)
    {
        foreach (var component in at.Components)
        {
            if (component is SizeFitter fitter)
                Arrange(fitter, fitter, axis);
        }

        foreach (var component in at.Components)
        {
            if (component is ILayout layout and not SizeFitter)
                Arrange(component, layout, axis);
        }
    }

    [SuppressMessage("Design", "CA1031", Justification = "One failing component must not leave the rest of the screen without a layout.")]
    private static void Arrange(Component component, ILayout layout, Axis axis)
    {
        if (!component.IsRunning)
            return;
        try
        {
            if (axis == Axis.Horizontal)
                layout.LayoutHorizontally();
            else
                layout.LayoutVertically();
        }
        catch (Exception error)
        {
            Log.Failure(component.ToString(), error);
        }
    }
}
