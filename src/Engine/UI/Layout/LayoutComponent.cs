namespace Engine;

/// <summary>The base of layout groups and fitters. Switching one off first finishes what is pending, then leaves everything where it is.</summary>
public abstract class LayoutComponent : Component, ILayout
{
    private Layout? layout;

    public override bool Enabled
    {
        get => base.Enabled;
        set
        {
            if (!value && IsRunning)
                Layout.Run();
            base.Enabled = value;
        }
    }

    internal Layout Layout => layout ??= Stage.Current.Service<Layout>();

    public abstract void LayoutHorizontally();

    public abstract void LayoutVertically();

    /// <summary>Changes a setting and has the layout reckoned anew when it is another one.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (IsDestroyed || EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        SceneObject.Stage?.MarkLayout(SceneObject);
    }
}
