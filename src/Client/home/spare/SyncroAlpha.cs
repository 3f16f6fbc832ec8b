using Engine;

/// <summary>Lets all below its object fade as the colour of the picture there does, which is itself not seen.</summary>
public sealed class SyncroAlpha : Component
{
    private Picture image;
    private OpacityGroup canvasGroup;

    protected override void OnStarted()
    {
        if (GetComponent<Picture>() is not { } found)
        {
            SceneObject.Destroy();
            return;
        }

        image = found;
        image.Enabled = false;
        canvasGroup = GetComponent<OpacityGroup>() ?? SceneObject.AddComponent<OpacityGroup>();
        OnUpdated();
    }

    protected override void OnUpdated() => canvasGroup.Opacity = image.Color.A;
}
