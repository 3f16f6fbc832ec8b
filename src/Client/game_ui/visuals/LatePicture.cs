using Engine;

/// <summary>Loads its picture out of a bundle only when it is first seen, so that a template which is there from the start does not need that bundle.</summary>
public sealed class LatePicture : Picture
{
    [Fill]
    private string bundle = "";

    [Fill]
    private string asset = "";

    protected override void OnStarted()
    {
        Enabled = false;
        GameUtility.LoadSprite(bundle, asset, Expect());
    }
}
