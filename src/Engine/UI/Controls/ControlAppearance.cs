using System.Numerics;

namespace Engine;

/// <summary>Shows a control's state on its target graphic and by its size; what cannot be used is dimmed with all that stands in it.</summary>
internal sealed class ControlAppearance(Control control)
{
    private const float FadeSeconds = 0.1f;

    private (bool IsDisabled, bool IsPressed)? shown;
    private Tween? fade;
    private Graphic? target;
    private Color tintFrom;
    private Color tintTo;
    private Color dimmed = Color.White;
    private Color dimFrom;
    private Color dimTo;
    private float scale = 1;
    private float scaleFrom;
    private float scaleTo;
    private Vector3 ownScale;
    private Vector3 setScale;

    /// <param name="atOnce">Whether the new look is there at once; else it comes softly.</param>
    public void Show(bool isDisabled, bool atOnce)
    {
        var state = (isDisabled, control.IsPressed);
        if (state == shown && !atOnce)
            return;
        shown = state;
        target = control.TargetGraphic;
        tintTo = control.Look != ControlLook.Colors ? Color.White : isDisabled ? control.DisabledColor : control.IsPressed ? control.PressedColor : control.NormalColor;
        tintFrom = target.Exists() ? target.Tint : tintTo;
        dimTo = control.Look == ControlLook.Colors && isDisabled ? control.DisabledColor : Color.White;
        dimFrom = dimmed;
        scaleTo = control.IsPressed ? control.PressedScale : 1;
        scaleFrom = scale;
        fade?.Kill();
        if (atOnce)
            Apply(1);
        else if (tintFrom != tintTo || dimFrom != dimTo || scaleFrom != scaleTo)
            fade = Tween.To(this, static _ => 0f, static (look, progress) => look.Apply(progress), 1f, FadeSeconds).Unscaled().OwnedBy(control);
    }

    /// <summary>Takes off what has been laid over the target graphic.</summary>
    public void Clear()
    {
        fade?.Kill();
        Dim(Color.White);
        if (target.Exists())
            target.Tint = Color.White;
    }

    private void Apply(float progress)
    {
        if (target.Exists())
            target.Tint = Color.Lerp(tintFrom, tintTo, progress);
        Dim(Color.Lerp(dimFrom, dimTo, progress));
        ScaleTo(scaleFrom + (scaleTo - scaleFrom) * progress);
    }

    private void Dim(Color color)
    {
        if (color == dimmed)
            return;
        dimmed = color;
        Dim(control.SceneObject, color);
    }

    /// <summary>Controls inside show their own state.</summary>
    private void Dim(SceneObject holder, Color color)
    {
        foreach (var child in holder.Children)
        {
            if (child.GetComponent<Control>() is not null)
                continue;
            if (child.GetComponent<Graphic>() is { } graphic && graphic != target)
                graphic.Tint = color;
            Dim(child, color);
        }
    }

    private void ScaleTo(float newScale)
    {
        if (newScale == scale)
            return;
        var transform = control.Transform;
        // Whoever else has changed the size meanwhile has given the control a new one of its own.
        if (scale == 1 || transform.LocalScale != setScale)
            ownScale = transform.LocalScale;
        scale = newScale;
        setScale = transform.LocalScale = ownScale * newScale;
    }
}
